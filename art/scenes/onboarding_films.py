"""Cuts the clips of the earlier onboarding's slides and steps, and the slides' background; illustrate.sh runs it."""
import os

from kit.film import ROOT, captioned, framed, still, tour, upright, video
from PIL import ImageFilter

ASSETS = os.path.join(ROOT, "src/assets")


def clip(name, scene, looks, dress):
    """Wipes through the looks and back to the first, so that it loops."""
    pictures = [dress(still(f"{scene}/{look}")) for look in looks.split()]
    shot = tour([*pictures, pictures[0]], 1.1, 0.9)
    video(f"{ASSETS}/onboardingVideos/{name}.mov", shot, 2 * len(pictures), 28)


def slide(picture):
    return framed(picture, (576, 768))


def step(caption):
    """Fills a phone's screen, whose foot belongs to the button."""

    def dress(picture):
        is_tall = picture.height > picture.width
        whole = framed(picture, (576, 1152)) if is_tall else upright(framed(picture, (576, 640)), (576, 1152))
        return captioned(whole, caption, 0.14)

    return dress


for folder in ("onboardingVideos", "backgroundImages"):
    os.makedirs(os.path.join(ASSETS, folder), exist_ok=True)
clip("renovation", "bedroom", "original mid-century art-deco", slide)
clip("paint", "living-room", "scandinavian new-paint", slide)
clip("removeObject", "dining-room", "farmhouse empty", slide)
clip("landscaping", "garden", "original mediterranean colonial", slide)
clip("home_remodel", "intro", "original modern bohemian", step("Remodel your home"))
clip("virtual_staging", "dining-room", "empty modern art-deco", step("Stage an empty room"))
clip("paint_interior", "living-room", "scandinavian new-paint", step("Try a new wall color"))
clip("remove_objects", "dining-room", "farmhouse empty", step("Remove what is in the way"))
# It is only ever seen blurred.
background = framed(still("intro/art-deco"), (90, 180)).filter(ImageFilter.GaussianBlur(3))
background.save(f"{ASSETS}/backgroundImages/onboardingBackground.png")

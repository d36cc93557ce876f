"""Cuts everything that moves from the library's pictures; illustrate.sh runs it."""
import math
import os

from kit.film import LIBRARY, ROOT, animation, captioned, circled, coarse, eased, framed, pencilled, still, tour, upright, video
from PIL import Image

VIDEOS = os.path.join(ROOT, "src/assets/videos")
# Around the living room's sofa and table.
SOFA = (215, 325, 815, 660)


def looks(scene, names):
    return [still(f"{scene}/{name}") for name in names.split()]


def breathing(time, seconds):
    """Out and back in one loop."""
    return (1 - math.cos(2 * math.pi * time / seconds)) / 2


def app_intro():
    """Plays once behind the sign-in buttons, so it comes to rest."""
    rooms = tour(looks("intro", "original modern bohemian art-deco"), 1.3, 1.3)

    def shot(time):
        return framed(rooms(time + 0.7), (810, 1620), 1.08 - 0.08 * eased(time, -3, 11.5), (0.5, 0.35))

    video(f"{VIDEOS}/appIntro.mp4", shot, 8.5, 24)


def upscaler(name, look, size):
    sharp = still(look)
    shot = tour([coarse(sharp), sharp, coarse(sharp)], 1.2, 1.3)
    video(f"{VIDEOS}/{name}.mp4", lambda time: framed(shot(time), size, 1.05 + 0.1 * breathing(time, 5)), 5)


def spot(time):
    """The sofa is circled and becomes another, then the first again."""
    before, after = looks("living-room", "scandinavian new-sofa")
    return Image.blend(circled(before, after, SOFA, time), before, eased(time, 4.2, 0.6))


def staging():
    rooms = tour(looks("dining-room", "empty modern empty scandinavian empty"), 1, 1)
    video(f"{LIBRARY}/videos/staging.mp4", lambda time: framed(rooms(time), (768, 480)), 8, 27)


def tool_intros():
    bedroom, plan = still("bedroom/modern"), still("floor-plan/flat")
    for tool, pictures in {
        "renovateSketch": [pencilled(bedroom), bedroom],
        "floorPlan": [pencilled(plan), plan],
        "replaceSky": looks("facade", "modern sunset"),
        "landscaping": looks("garden", "original mediterranean"),
        "paintWalls": looks("bedroom", "original art-deco"),
        "flooring": looks("living-room", "scandinavian new-floor"),
        "removeObject": looks("dining-room", "farmhouse empty"),
        "paintInterior": looks("living-room", "scandinavian new-paint"),
        "paintExterior": looks("facade", "farmhouse scandinavian"),
        "paintCabinets": looks("kitchen", "original mid-century"),
        "photoEdit": looks("living-room", "original modern"),
        "visualSearch": looks("dining-room", "empty modern"),
    }.items():
        before, after = (framed(picture, (720, 540)) for picture in pictures)
        animation(f"{LIBRARY}/tool-intros/{tool}.webp", tour([before, after, before]), 4)
    animation(f"{LIBRARY}/tool-intros/transform.webp", lambda time: framed(spot(time), (720, 540)), 5)


def lesson(name, shot, *captions, each=3):
    seconds = each * len(captions)

    def told(time):
        room = framed(shot(time), (540, 540), 1 + 0.06 * time / seconds, (0.5, 0.6))
        return captioned(upright(room), captions[int(time / each)])

    video(f"{LIBRARY}/lessons/{name}.mp4", told, seconds, 27)


def lessons():
    def rooms(scene, names):
        return tour(looks(scene, names), 2, 1)

    lesson("first-redesign", rooms("living-room", "original modern japandi art-deco"),
           "Start with a photo of your room", "Pick a style", "Try as many as you like", "Save the ones you love")
    lesson("change-one-area", lambda time: spot(min(time / 2, 4)),
           "Mark the area to change", "Say what should be there", "The rest stays as it was")
    lesson("use-materials", rooms("kitchen", "original modern industrial bohemian"),
           "Type @ to name a material", "@Walnut Planks and @White Marble", "@Red Brick", "@Terracotta Tile")
    lesson("house-fronts", rooms("facade", "original modern mediterranean colonial"),
           "Photograph the whole front", "Try new cladding", "Change the roof and the planting", "Compare before you build")


for folder in ("tool-intros", "lessons", "videos"):
    os.makedirs(os.path.join(LIBRARY, folder), exist_ok=True)
app_intro()
upscaler("clarityUpscaler", "living-room/bohemian", (800, 800))
upscaler("creativeUpscaler2", "kitchen/art-deco", (960, 540))
video(f"{VIDEOS}/spot.mov", lambda time: framed(spot(time), (720, 720)), 5)
staging()
tool_intros()
lessons()
pencilled(still("bedroom/modern")).save(os.path.join(ROOT, "src/assets/icons/sketch.jpg"), quality=72)

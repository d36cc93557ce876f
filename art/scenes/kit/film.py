"""Moving pictures from stills. A shot is a function from the time in seconds to a picture."""
import os
import subprocess
from functools import cache

from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont, ImageOps

ROOT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../..")
LIBRARY = os.path.join(ROOT, "backend/pictures/library")
FONT = os.path.join(ROOT, "node_modules/@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf")
RATE = 30


@cache
def still(name):
    return Image.open(os.path.join(LIBRARY, name + ".jpg")).convert("RGB")


def eased(time, start, length):
    """From 0 to 1, slow at both ends."""
    t = min(1, max(0, (time - start) / length))
    return t * t * (3 - 2 * t)


def framed(picture, size, zoom=1.0, centre=(0.5, 0.5)):
    """Cuts between pixels, so that a slow move does not jitter."""
    scale = max(size[0] / picture.width, size[1] / picture.height) * zoom
    width, height = min(size[0] / scale, picture.width), min(size[1] / scale, picture.height)
    left, top = (picture.width - width) * centre[0], (picture.height - height) * centre[1]
    return picture.resize(size, Image.BICUBIC, (left, top, left + width, top + height))


def wipe(before, after, share):
    """`after` has come over `before` from the left, behind a white line."""
    edge = round(before.width * share)
    result = before.copy()
    result.paste(after.crop((0, 0, edge, after.height)))
    if 0 < edge < before.width:
        ImageDraw.Draw(result).line((edge, 0, edge, before.height), "white", max(2, before.width // 260))
    return result


def tour(pictures, hold=0.9, move=1.1):
    """A shot that wipes from each picture to the next and stays on the last."""

    def shot(time):
        step = min(int(time / (hold + move)), len(pictures) - 2)
        return wipe(pictures[step], pictures[step + 1], eased(time, step * (hold + move) + hold, move))

    return shot


def pencilled(picture):
    grey = picture.convert("L")
    edges = ImageChops.subtract(grey.filter(ImageFilter.GaussianBlur(2.2)), grey.filter(ImageFilter.GaussianBlur(0.6)))
    return ImageOps.colorize(edges.point(lambda value: min(255, max(0, value - 1) * 18)), "#faf7f0", "#3a3835")


def coarse(picture):
    return picture.reduce(9).resize(picture.size, Image.NEAREST).filter(ImageFilter.GaussianBlur(1.5))


def circled(before, after, box, time):
    """A line is drawn around `box`; then what is inside changes and the line fades."""
    inside, line = Image.new("L", before.size), Image.new("L", before.size)
    ImageDraw.Draw(inside).ellipse(box, round(255 * eased(time, 1.7, 0.7)))
    ImageDraw.Draw(line).arc(box, -90, -90 + 360 * eased(time, 0.4, 1.1), round(255 * (1 - eased(time, 2.4, 0.5))), 9)
    result = Image.composite(after, before, inside.filter(ImageFilter.BoxBlur(10)))
    result.paste("#2f7df6", mask=line.filter(ImageFilter.BoxBlur(1)))
    return result


def upright(picture, size=(540, 1034)):
    """For a phone's tall player: the picture in the middle of a dim blur of itself."""
    blur = framed(picture, (27, 52)).filter(ImageFilter.GaussianBlur(3)).resize(size, Image.BICUBIC)
    result = blur.point(lambda value: value * 0.55)
    result.paste(picture, (0, round((size[1] - picture.height) * 0.42)))
    return result


def captioned(picture, text, level=0.83):
    font = ImageFont.truetype(FONT, picture.width // 22)
    draw = ImageDraw.Draw(picture, "RGBA")
    x, y, half = picture.width / 2, picture.height * level, font.getlength(text) / 2 + font.size
    draw.rounded_rectangle((x - half, y - font.size, x + half, y + font.size), font.size, (16, 16, 18, 205))
    draw.text((x, y), text, "white", font, "mm")
    return picture


def video(path, shot, seconds, quality=25):
    """H.264 in the profile and colours that every phone and browser plays, its index first."""
    width, height = shot(0).size
    command = (
        f"ffmpeg -v error -y -f rawvideo -pix_fmt rgb24 -s {width}x{height} -r {RATE} -i - "
        "-vf scale=out_color_matrix=bt709 -colorspace bt709 -color_primaries bt709 -color_trc bt709 "
        f"-c:v libx264 -profile:v main -pix_fmt yuv420p -crf {quality} -movflags +faststart"
    )
    with subprocess.Popen([*command.split(), path], stdin=subprocess.PIPE) as encoder:
        for frame in range(round(seconds * RATE)):
            encoder.stdin.write(shot(frame / RATE).tobytes())
    if encoder.returncode:
        raise SystemExit(f"ffmpeg could not write {path}")


def animation(path, shot, seconds, rate=25):
    """A looping WebP; of each frame only what changed is stored."""
    first, *rest = [shot(frame / rate) for frame in range(round(seconds * rate))]
    first.save(path, save_all=True, append_images=rest, duration=1000 // rate, loop=0, quality=76, kmax=0)

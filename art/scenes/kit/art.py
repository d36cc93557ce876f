"""Paintings for the walls and patterns for rugs, tiles and wallpaper, drawn on the fly."""
import math
import random

import bpy
import numpy as np
from PIL import Image, ImageDraw, ImageFilter

SIZE = 900


def _to_blender(image, grain=5):
    noise = np.random.default_rng(1).normal(0, grain, (image.height, image.width, 1))
    pixels = np.clip(np.asarray(image.convert("RGB"), np.float32) + noise, 0, 255) / 255
    item = bpy.data.images.new("art", image.width, image.height)
    item.pixels.foreach_set(np.dstack([pixels[::-1], np.ones(pixels.shape[:2])]).astype(np.float32).ravel())
    item.pack()
    return item


def painting(kind, colours, ratio=1.0, seed=1):
    """kind: arches, hills, blocks, strokes, botanical, sea, suns or grid. The first colour is the paper."""
    rng = random.Random(seed)
    w, h = int(SIZE * min(1, ratio)), int(SIZE * min(1, 1 / ratio))
    image = Image.new("RGB", (w * 2, h * 2), colours[0])
    draw, w, h = ImageDraw.Draw(image), w * 2, h * 2
    inks = colours[1:]
    if kind == "arches":
        for i, ink in enumerate(inks):
            r = w * (0.40 - i * 0.40 / len(inks))
            draw.ellipse([w / 2 - r, h * 0.62 - r, w / 2 + r, h * 0.62 + r], ink)
            draw.rectangle([w / 2 - r, h * 0.62, w / 2 + r, h * 0.9], ink)
        draw.ellipse([w * 0.68, h * 0.1, w * 0.86, h * 0.1 + w * 0.18], inks[0])
    elif kind == "hills":
        draw.ellipse([w * 0.58, h * 0.16, w * 0.58 + h * 0.2, h * 0.36], inks[-1])
        for i, ink in enumerate(inks[:-1]):
            foot, lift = h * (0.42 + 0.16 * i), rng.uniform(0, 6)
            ridge = [(x, foot - h * 0.1 * math.sin(x / w * (4 + i) + lift) - h * 0.04 * math.sin(x / w * 11 + lift)) for x in range(0, w + 8, 8)]
            draw.polygon([*ridge, (w, h), (0, h)], ink)
    elif kind == "blocks":
        for i in range(7):
            x, y, s = rng.uniform(0.05, 0.6) * w, rng.uniform(0.05, 0.6) * h, rng.uniform(0.18, 0.42) * min(w, h)
            shape = [x, y, x + s, y + s * rng.uniform(0.7, 1.3)]
            (draw.ellipse if i % 3 == 0 else draw.rectangle)(shape, inks[i % len(inks)])
        draw.line([w * 0.1, h * 0.85, w * 0.9, h * 0.12], inks[0], 12)
    elif kind == "strokes":
        for i in range(9):
            y, ink = h * rng.uniform(0.15, 0.85), inks[i % len(inks)]
            path = [(w * t, y + h * 0.12 * math.sin(t * 5 + i)) for t in np.linspace(rng.uniform(0.05, 0.3), rng.uniform(0.6, 0.95), 60)]
            draw.line(path, ink, int(h * rng.uniform(0.015, 0.09)), "curve")
    elif kind == "botanical":
        for stem in range(3):
            foot, lean = w * (0.36 + stem * 0.14), (stem - 1) * 0.2
            line = [(foot + lean * t * h * 0.7, h * (0.92 - 0.75 * t * (1 - 0.12 * stem))) for t in np.linspace(0, 1, 30)]
            draw.line(line, inks[0], 10)
            for n in range(4, 30, 3):
                for side in (-1, 1):
                    x, y = line[n]
                    reach = w * 0.11 * (1.2 - n / 34)
                    leaf = [(x + side * reach * t * 1.3, y - reach * t * 0.9 + k * reach * 0.3 * math.sin(math.pi * t)) for k in (-1, 1) for t in (np.linspace(0, 1, 12) if k < 0 else np.linspace(1, 0, 12))]
                    draw.polygon(leaf, inks[(n + stem) % len(inks)])
    elif kind == "sea":
        for y in range(h):
            t = y / h
            band = min(len(inks) - 1.001, t * (len(inks) - 1))
            a, b = (Image.new("RGB", (1, 1), c).getpixel((0, 0)) for c in (inks[int(band)], inks[int(band) + 1]))
            draw.line([0, y, w, y], tuple(int(p + (q - p) * (band % 1)) for p, q in zip(a, b)))
        for _ in range(240):
            x, y = rng.uniform(0, w), h * rng.uniform(0.5, 1)
            draw.line([x, y, x + rng.uniform(40, 260), y], colours[0], rng.randint(1, 5))
        image = image.filter(ImageFilter.GaussianBlur(4))
    elif kind == "suns":
        for i in range(12):
            angle = math.pi * i / 11
            draw.polygon([(w / 2, h * 0.75), (w / 2 + w * math.cos(angle + 0.06), h * 0.75 - w * math.sin(angle + 0.06)), (w / 2 + w * math.cos(angle - 0.06), h * 0.75 - w * math.sin(angle - 0.06))], inks[i % len(inks)])
        draw.ellipse([w * 0.32, h * 0.75 - w * 0.18, w * 0.68, h * 0.75 + w * 0.18], inks[-1])
        draw.rectangle([0, h * 0.75, w, h], inks[0])
    else:
        for i in range(6):
            for j in range(6):
                x, y, s = w * (0.08 + i * 0.14), h * (0.08 + j * 0.14), w * 0.12
                draw.pieslice([x, y, x + s, y + s], 90 * rng.randint(0, 3), 90 * rng.randint(4, 6), inks[(i * j + i) % len(inks)])
    return _to_blender(image.resize((w // 2, h // 2), Image.LANCZOS))


def rug_pattern(kind, colours, ratio=1.4):
    """kind: plain, lines, diamonds, persian, border, checks, waves or fans."""
    h = SIZE * 2
    w = int(h * ratio)
    image = Image.new("RGB", (w, h), colours[0])
    draw, inks = ImageDraw.Draw(image), colours[1:] or colours
    if kind == "lines":
        for i in range(1, 14):
            draw.line([w * i / 14, 0, w * i / 14, h], inks[i % len(inks)], 14)
    elif kind == "diamonds":
        step = h / 4
        for i in range(-1, int(w / step) + 2):
            for j in range(-1, 10):
                x, y = i * step + (j % 2) * step / 2, j * step / 2
                for n, ink in enumerate(inks):
                    s = step * (0.46 - n * 0.16)
                    draw.polygon([(x, y - s), (x + s, y), (x, y + s), (x - s, y)], outline=ink, width=20) if n == 0 else draw.polygon([(x, y - s), (x + s, y), (x, y + s), (x - s, y)], ink)
    elif kind == "persian":
        for n, inset in enumerate((0.0, 0.03, 0.05, 0.13, 0.15)):
            d = inset * w
            draw.rectangle([d, d, w - d, h - d], inks[n % len(inks)])
        rng = random.Random(5)
        for i in range(52):
            for j in range(34):
                x, y = w * (0.17 + 0.66 * i / 51), h * (0.2 + 0.6 * j / 33)
                s = h * 0.011 * (1 + ((i * 7 + j * 5) % 3))
                draw.polygon([(x, y - s), (x + s, y), (x, y + s), (x - s, y)], inks[(i + j + rng.randint(0, 1)) % len(inks)])
        for n in range(6):
            s = 0.3 - n * 0.045
            draw.ellipse([w / 2 - w * s, h / 2 - h * s, w / 2 + w * s, h / 2 + h * s], inks[(n + 1) % len(inks)])
        for i in range(60):
            x = w * (0.02 + 0.96 * i / 59)
            for y in (0.09 * w, h - 0.09 * w):
                draw.ellipse([x - 22, y - 22, x + 22, y + 22], inks[i % len(inks)])
    elif kind == "border":
        draw.rectangle([w * 0.04, w * 0.04, w * 0.96, h - w * 0.04], outline=inks[0], width=30)
    elif kind == "checks":
        step = h / 12
        for i in range(int(w / step) + 1):
            for j in range(12):
                if (i + j) % 2:
                    draw.rectangle([i * step, j * step, i * step + step, j * step + step], inks[0])
    elif kind == "waves":
        for i in range(9):
            path = [(x, h * (i + 0.5) / 9 + 70 * math.sin(x / w * 7 + i * 0.5)) for x in range(0, w, 12)]
            draw.line(path, inks[i % len(inks)], 60, "curve")
    elif kind == "fans":
        step = h / 6
        for j in range(13, -2, -1):
            for i in range(-1, int(w / step) + 2):
                x, y = i * step + (j % 2) * step / 2, j * step / 2
                for n, s in enumerate((0.5, 0.4, 0.28, 0.14)):
                    r = step * s
                    draw.ellipse([x - r, y - r, x + r, y + r], inks[0] if n % 2 == 0 else colours[0])
    image = image.filter(ImageFilter.GaussianBlur(3)).resize((w // 2, SIZE), Image.LANCZOS)
    return _to_blender(image, 9)

"""Outer walls, roofs and what belongs to them. Walls run along x from the origin and face -y."""
import math

from kit.furniture import window
from kit.materials import glossy, glow, metal, paint, window_glass
from kit.shapes import at, box, cylinder, grid_mesh, place, slabs, tube


def _free(start, end, low, high, openings):
    """The stretches of a course that no opening interrupts."""
    for x, width, foot, tall in sorted(openings):
        if foot < high - 0.02 and foot + tall > low + 0.02:
            if x > start:
                yield start, min(x, end)
            start = max(start, x + width)
    if end > start:
        yield start, end


def courses(length, foot, top, openings, material, high=0.16, long=30.0, gap=0.006, thick=0.025, gable=0.0):
    """Boards, bricks or stones laid row by row; above `top` the rows narrow to a gable `gable` high."""
    pieces, row, z = [], 0, foot
    while z < top + gable - 0.03:
        inset = max(0.0, (z + high - top) / gable * length / 2) if gable else 0.0
        tall = min(high, top + gable - z)
        for a, b in _free(inset, length - inset, z, z + tall, openings):
            x = a - (row % 2) * long / 2
            while x < b:
                left, right = max(a, x), min(b, x + long)
                if right - left > 0.03:
                    pieces.append(((left + right) / 2, -thick / 2, z + tall / 2, right - left - gap, thick, tall - gap, 0))
                x += long
        row, z = row + 1, z + high
    return slabs(pieces, material, 0.003)


def battens(length, foot, top, openings, material, step=0.4, width=0.045, gable=0.0):
    """Upright strips over the joints of a boarded wall."""
    pieces = []
    for i in range(1, int(length / step)):
        x = length * i / int(length / step)
        end = top + (gable * (1 - abs(x - length / 2) / (length / 2)) if gable else 0)
        turned = [(low, tall, left, width_) for left, width_, low, tall in openings]
        for a, b in _free(foot, end, x - width / 2, x + width / 2, turned):
            pieces.append((x, -0.012, (a + b) / 2, width, 0.025, b - a, 0))
    return slabs(pieces, material, 0.002)


def facing(length, top, openings, skin, frame, trim, gable=0.0, foot=0.2, bars=(2, 2), shutters=None, thick=0.22, edge=0.09):
    """A wall with its windows; `skin(length, foot, top, openings, gable)` covers it."""
    backing = paint("#8d867c")
    levels = sorted({0, top, *(low for _, _, low, _ in openings), *(low + tall for _, _, low, tall in openings)})
    for low, high in zip(levels, levels[1:]):
        for a, b in _free(0, length, low, high, openings):
            box((a + b) / 2, thick / 2 + 0.002, low, b - a, thick, high - low, backing, 0)
    if gable:
        for i in range(24):
            inset = length / 2 * i / 24
            box(length / 2, thick / 2, top + gable * i / 24, length - inset * 2 - length / 24, thick, gable / 24, backing, 0)
    skin(length, foot, top, openings, gable)
    glass = window_glass()
    for x, width, low, tall in openings:
        if low < 0.3:
            continue
        with at(x + width / 2, 0, low):
            box(0, 0.09, 0, width, 0.006, tall, glass, 0)
            with at(0, 0.06):
                window(width, tall, frame, bars[0] if width > 0.9 else 1, bars[1], 0.055)
            if edge:
                for s in (-1, 1):
                    box(s * (width + edge) / 2, -0.02, 0, edge, 0.05, tall, trim)
                box(0, -0.025, tall, width + edge * 2 + 0.04, 0.06, edge * 1.2, trim)
            box(0, -0.04, -0.05, width + edge * 2 + 0.04, 0.1, 0.05, trim)
            if shutters:
                for s in (-1, 1):
                    with at(s * (width / 2 + edge + width * 0.145), -0.035):
                        box(0, 0, 0, width * 0.27, 0.035, tall, shutters)
                        slabs([(0, -0.02, tall * (i + 0.5) / 18, width * 0.27 - 0.09, 0.016, tall / 18 * 0.6, 0) for i in range(1, 17)], shutters, 0.002)


def slope(width, run, pitch, material, kind="tiles", thick=0.06):
    """One side of a roof, rising towards +y from the eaves at the origin; kind: tiles, shingles, pantiles or seams."""
    length = run / math.cos(math.radians(pitch))
    with at(0, 0, 0, tilt=pitch):
        box(0, length / 2, -thick, width, length, thick, paint("#3b3733"), 0)
        if kind == "seams":
            count = round(width / 0.42)
            box(0, length / 2, 0, width, length, 0.012, material, 0)
            slabs([(-width / 2 + width * i / count, length / 2, 0.03, 0.022, length, 0.045, 0) for i in range(count + 1)], material, 0.004)
            return
        deep, long = {"tiles": (0.3, 0.26), "shingles": (0.2, 0.3), "pantiles": (0.36, 0.22)}[kind]
        for row in range(math.ceil(length / deep)):
            y = (row + 0.5) * deep
            if y + deep / 2 > length + 0.05:
                break
            shift = (row % 2) * long / 2 if kind != "pantiles" else 0
            count = int(width / long)
            with at(0, y, 0.02, tilt=-4):
                if kind == "pantiles":
                    wave = [(width * (i / (count * 8) - 0.5), 0.055 * abs(math.sin(math.pi * i / 8))) for i in range(count * 8 + 1)]
                    rows = [[(x, y, z + lift) for x, z in wave] for y, lift in ((-deep / 2, -0.03), (-deep / 2, 0), (deep * 0.6, 0))]
                    place(grid_mesh("pantiles", rows), material)
                else:
                    slabs([(-width / 2 + shift + (i + 0.5) * long, 0, 0, long - 0.006, deep * 1.1, 0.022, 0) for i in range(count)], material, 0.003)


def saddle(width, depth, pitch, material, kind, trim, over=0.4):
    """A roof over a block whose front left corner of the eaves is the origin, its ridge along x."""
    run = depth / 2 + over
    drop = over * math.tan(math.radians(pitch))
    for turn, y in ((0, -over), (180, depth + over)):
        with at(width / 2, y, -drop, turn):
            slope(width + over * 1.4, run, pitch, material, kind)
            box(0, -0.02, -0.2, width + over * 1.4, 0.03, 0.2, trim)
            tube([(-width / 2 - over * 0.7, -0.09, -0.05), (width / 2 + over * 0.7, -0.09, -0.05)], 0.06, trim, smooth=False)
    rise = depth / 2 * math.tan(math.radians(pitch))
    with at(-over * 0.7, depth / 2, rise + 0.02):
        box(width / 2 + over * 0.7, 0, 0, width + over * 1.4, 0.2, 0.05, material)


def bargeboards(width, pitch, trim, over=0.35, size=0.2):
    """The boards along the edge of a gable, its eaves at the origin and at x = width."""
    run = width / 2 + over
    length = run / math.cos(math.radians(pitch))
    for s, x in ((1, -over), (-1, width + over)):
        with at(x, 0, -over * math.tan(math.radians(pitch)), roll=-pitch * s):
            box(s * length / 2, 0, -size * 0.7, length, 0.04, size, trim)


def front_door(width, height, material, frame, handle=None, panels=3, glazed=False):
    box(0, 0.06, 0, width, 0.06, height, material)
    for i in range(panels):
        z = 0.14 + i * (height - 0.2) / panels
        tall = (height - 0.2) / panels - 0.1
        skin = window_glass() if glazed and i == panels - 1 else material
        box(0, 0.025, z, width - 0.3, 0.02, tall, skin, 0.008)
    for s in (-1, 1):
        box(s * (width / 2 + 0.05), 0, 0, 0.1, 0.1, height + 0.1, frame)
    box(0, 0, height, width, 0.1, 0.1, frame)
    tube([(width * 0.36, -0.02, height * 0.42), (width * 0.36, -0.02, height * 0.58)], 0.014, handle or metal("#b08d4f", 0.3), smooth=False)


def garage_door(width, height, material, frame, rows=4, glazed=True):
    for i in range(rows):
        z, tall = height * i / rows, height / rows - 0.012
        box(0, 0.07, z, width, 0.05, tall, material, 0.006)
        for j in range(4):
            skin = window_glass() if glazed and i == rows - 1 else material
            box(-width / 2 + width * (j + 0.5) / 4, 0.04, z + 0.08, width / 4 - 0.14, 0.016, tall - 0.16, skin, 0.006)
    for s in (-1, 1):
        box(s * (width / 2 + 0.06), -0.01, 0, 0.12, 0.12, height + 0.12, frame)
    box(0, -0.01, height, width, 0.12, 0.12, frame)


def wall_lamp(material, power=9):
    box(0, -0.05, 0.22, 0.07, 0.1, 0.03, material)
    cylinder(0, -0.1, 0, 0.055, 0.2, glow("#ffcf94", power), 0.065)
    cylinder(0, -0.1, 0.2, 0.085, 0.025, material, 0.03)
    cylinder(0, -0.1, -0.02, 0.06, 0.02, material)


def fence(length, height, material, kind="boards"):
    """kind: boards (upright), slats (level) or pickets."""
    if kind == "slats":
        rows = int(height / 0.11)
        slabs([(length / 2, 0, 0.08 + i * 0.11, length, 0.025, 0.085, 0) for i in range(rows)], material, 0.003)
        step = 1.8
    else:
        width = 0.14 if kind == "boards" else 0.08
        pitch = width + (0.008 if kind == "boards" else 0.06)
        slabs([(i * pitch, 0, height / 2, width, 0.02, height - (i * 7 % 3) * 0.008, 0) for i in range(int(length / pitch))], material, 0.003)
        for z in (0.25, height - 0.25):
            box(length / 2, 0.03, z, length, 0.04, 0.08, material)
        step = 2.4
    for i in range(int(length / step) + 1):
        box(i * step, 0.06, 0, 0.09, 0.09, height + 0.04, material)


def string_lights(points, power=14):
    """Small bulbs on a cord through the points."""
    tube(points, 0.006, glossy("#26231f", 0.5))
    for a, b in zip(points, points[1:]):
        for i in range(5):
            t = i / 5
            cylinder(*[p + (q - p) * t for p, q in zip(a, b)][:2], a[2] + (b[2] - a[2]) * t - 0.09, 0.024, 0.06, glow("#ffd9a0", power))

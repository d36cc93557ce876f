"""The shell of a room: floors laid piece by piece, tiled and brick walls, panelling, beams."""
import math
import random

from kit.furniture import window
from kit.materials import paint, stone
from kit.plants import view_outside
from kit.shapes import at, box, slabs, wall
from kit.studio import panel


def planks(width, depth, material, board=0.14, length=1.7, along="y", seed=1, gap=0.002):
    """Floor boards with staggered ends, from the back wall towards the camera."""
    rng = random.Random(seed)
    across, run = (width, depth) if along == "y" else (depth, width)
    pieces = []
    for i in range(int(across / board) + 1):
        start = -run / 2 - rng.uniform(0, length)
        while start < run / 2:
            end = start + length * rng.uniform(0.75, 1.15)
            a, b = max(start, -run / 2), min(end, run / 2)
            if b - a > 0.02:
                side, middle = -across / 2 + (i + 0.5) * board, (a + b) / 2
                px, py = (side, middle) if along == "y" else (middle, side)
                pieces.append((px, py - depth / 2, -0.01, b - a - gap, board - gap, 0.02, 90 if along == "y" else 0))
            start = end
    return slabs(pieces, material)


def herringbone(width, depth, material, board=0.1, length=0.5):
    """Boards laid at right angles, each end against its neighbour's side."""
    pieces, r = [], math.sqrt(0.5)
    reach = int((width + depth) / board) + 8
    for row in range(-reach, reach):
        for column in range(-reach // 3, reach // 3):
            a, b = row * board + column * length, row * board - column * length
            for u, v, turn in ((a + length / 2, b + board / 2, 45), (a + board / 2, b + board + length / 2, 135)):
                px, py = (u - v) * r, (u + v) * r
                if abs(px) < width / 2 + 0.2 and abs(py) < depth / 2 + 0.2:
                    pieces.append((px, py - depth / 2, -0.01, length - 0.002, board - 0.002, 0.02, turn))
    return slabs(pieces, material)


def tiles(x, y, width, depth, material, size=(0.6, 0.6), gap=0.004, shift=0.0, grout="#b9b3aa"):
    """Tiles on the floor; inside `at(tilt=90)` they stand on a wall. `shift` staggers the rows."""
    pieces = []
    for j in range(math.ceil(depth / size[1])):
        offset = (j % 2) * shift * size[0]
        for i in range(-1, math.ceil(width / size[0]) + 1):
            a = max(0, i * size[0] + offset)
            b = min(width, (i + 1) * size[0] + offset)
            c, d = j * size[1], min(depth, (j + 1) * size[1])
            if b - a > gap * 2 and d - c > gap * 2:
                pieces.append((x - width / 2 + (a + b) / 2, y - depth / 2 + (c + d) / 2, 0, b - a - gap, d - c - gap, 0.012, 0))
    box(x, y, -0.012, width, depth, 0.014, stone(grout, relief=0.1), 0)
    return slabs(pieces, material, 0.0012)


def wall_tiles(x, y, z, width, height, material, size=(0.2, 0.1), shift=0.5, grout="#d8d3ca"):
    """A tiled patch of a wall facing -y, its lower edge centred at x, z."""
    with at(x, y, z + height / 2, tilt=90):
        tiles(0, 0, width, height, material, size, 0.003, shift, grout)


def bricks(x, y, z, width, height, material, grout="#b5a99b"):
    wall_tiles(x, y, z, width, height, material, (0.215, 0.072), 0.5, grout)


def boards_on_wall(x, y, z, width, height, material, board=0.14, gap=0.008, thick=0.016):
    """Upright boards on a wall facing -y."""
    count = round(width / board)
    step = width / count
    slabs([(x - width / 2 + (i + 0.5) * step, y - thick / 2, z + height / 2, step - gap, thick, height, 0) for i in range(count)], material, 0.002)


def mouldings(x, y, z, width, height, material, count):
    """Frames of thin moulding on a wall facing -y."""
    step = width / count
    for i in range(count):
        cx, w, t = x - width / 2 + (i + 0.5) * step, step - 0.16, 0.026
        for s in (-1, 1):
            box(cx + s * (w - t) / 2, y - 0.009, z, t, 0.018, height, material, 0.006)
            box(cx, y - 0.009, z + (height - t if s > 0 else 0), w - t * 2, 0.018, t, material, 0.006)


def shell(width, depth, height, walls, ceiling=None, trim=None, feature=None, left=(), back=(), frame=None, bars=(2, 1), cornice=False, fill=110):
    """A closed room: its back wall stands at y = 0, the rest lies towards -y, where the camera is.

    Window openings are (position, width, foot, height): `back` ones from the left corner, `left` ones from the back
    wall. `fill` is the light that the rest of the house gives, from behind the camera.
    """
    trim, x = trim or paint("#f4f1ea", 0.45), width / 2

    def side(openings, material):
        wall(width if openings is back else depth, height, 0.2, openings, material)
        for place, w, foot, tall in openings:
            with at(place + w / 2, 0.02, foot):
                window(w, tall, frame or trim, *bars)
                box(0, -0.13, -0.03, w + 0.1, 0.12, 0.03, trim)

    with at(-x, 0.1):
        side(back, feature or walls)
    with at(-x - 0.1, -depth, 0, 90):
        side([(depth - place - w, w, foot, tall) for place, w, foot, tall in left], walls)
    box(x + 0.1, -depth / 2, 0, 0.2, depth, height, walls, 0)
    box(0, -depth - 0.1, 0, width, 0.2, height, walls, 0)
    box(0, -depth / 2, height, width + 0.4, depth + 0.4, 0.1, ceiling or paint("#f9f7f3", 0.9), 0)
    box(0, -depth / 2, -0.14, width + 0.4, depth + 0.4, 0.12, paint("#2b2622"), 0)
    box(0, -0.008, 0, width, 0.016, 0.11, trim)
    for s in (-1, 1):
        box(s * (x - 0.008), -depth / 2, 0, 0.016, depth, 0.11, trim)
    if cornice:
        for i in range(3):
            d = 0.04 + i * 0.035
            box(0, -d / 2, height - 0.035 * (3 - i), width, d, 0.035, trim, 0.008)
            for s in (-1, 1):
                box(s * (x - d / 2), -depth / 2, height - 0.035 * (3 - i), d, depth, 0.035, trim, 0.008)
    for place, w, foot, tall in left:
        panel((-x - 0.12, -place - w / 2, foot + tall / 2), -90, 0, w, tall, 1, portal=True)
    for place, w, foot, tall in back:
        panel((-x + place + w / 2, 0.12, foot + tall / 2), 180, 0, w, tall, 1, portal=True)
    if left:
        view_outside(-x - 0.2, -2, "left")
    if back:
        view_outside(0, 0.2, "back")
    panel((0, -depth + 0.1, height * 0.55), 0, 8, width * 0.9, height * 0.8, fill)


def beams(width, depth, height, material, count=4, size=0.16):
    for i in range(count):
        box(0, -depth * (i + 0.5) / count, height - size, width, size, size, material, 0.01)

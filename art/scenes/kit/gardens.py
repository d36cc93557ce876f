"""What grows and stands out of doors: ground, paving, beds, trees and a pergola."""
import math
import random

import bpy
import numpy as np

from kit.materials import leaf, stone, turf, wood
from kit.plants import bush, crown, foliage, lawn, leaf_shape, tree
from kit.rooms import tiles
from kit.shapes import at, box, mesh, place, slabs
from kit.studio import sky, sun

# Paving and beds lie this far up, just above the grass, which grows on underneath.
GROUND = 0.07


def afternoon(height, side):
    sky(1.35, "#3579c4", "#b9d3e8", 0.4)
    sun(height, side, 6.5, "#ffdcb0", 0.9)


def evening():
    """Puts a setting sun in place of the one that shines."""
    bpy.data.objects.remove(bpy.data.objects["sun"])
    sky(1.3, "#6686b8", "#ff9a42", 0.55, "#ffc79a")
    sun(9, -62, 3.2, "#ffc48f", 2)


def grass(colour, x, y, width, depth):
    """Blades where the camera is near, plain green from there to the horizon."""
    place(mesh("earth", [(-90, -40, 0), (90, -40, 0), (90, 90, 0), (-90, 90, 0)], [(0, 1, 2, 3)]), turf(colour))
    lawn(x, y, width, depth, colour, 0.05)


def paving(x, y, width, depth, material, size, shift=0.0, grout="#7d7971"):
    box(x, y, 0, width, depth, GROUND - 0.012, material, 0)
    with at(0, 0, GROUND):
        tiles(x, y, width, depth, material, size, 0.012, shift, grout)


def soil(x, y, width, depth, colour="#3f3127"):
    box(x, y, 0, width, depth, GROUND - 0.005, stone(colour, 1.0, 8, 0, 1.0), 0.02)


def woodland(y, near=()):
    """A hedge at `y` with trees behind it, and single trees (x, y, height) nearer by."""
    greens = [crown(1.8, leaf(c, vary=0.4), 16000, 0.11, i, 44) for i, c in enumerate(("#6f8648", "#566f3c", "#879552"))]
    bark, rng = wood("#54473a"), random.Random(3)
    for i in range(26):
        tree(-30 + i * 2.5 + rng.uniform(-1, 1), y + rng.uniform(3, 11), -1, rng.uniform(6, 10), rng.choice(greens), bark, i)
    for i in range(50):
        bush(-30 + i * 1.25, y + rng.uniform(0, 2), 0, rng.uniform(1.2, 2.1), rng.choice(greens), i * 50)
    for i, (px, py, height) in enumerate(near):
        tree(px, py, 0, height, greens[i % 3], bark, i)


def row(start, end, count, stray=0.12):
    """Places from start to end, not quite in line."""
    rng = random.Random(count)
    return [(x + rng.uniform(-stray, stray), y + rng.uniform(-stray, stray)) for x, y in np.linspace(start, end, count)]


def _plant(shapes, places, size):
    """Each plant is all of `shapes` together, a little larger or smaller than its neighbour."""
    rng = random.Random(len(places))
    for x, y in places:
        with at(x, y, 0.04, rng.uniform(0, 360), scale=size * rng.uniform(0.85, 1.15)):
            for shape in shapes:
                place(shape, smooth=False)


def _scatter(points, size, material):
    """Small leaves or petals at the points, facing every way."""
    rng = np.random.default_rng(1)
    corners = points[:, None] + rng.normal(0, size * 0.5, (len(points), 3, 3))
    data = mesh("scatter", corners.reshape(-1, 3), np.arange(len(points) * 3).reshape(-1, 3))
    data.materials.append(material)
    return data


def _dome(count, seed=0):
    """Directions that point anywhere but down."""
    away = np.random.default_rng(seed).normal(size=(count, 3))
    away[:, 2] = np.abs(away[:, 2])
    return away / np.linalg.norm(away, axis=1, keepdims=True)


def _tuft(colour, blades, width, bend):
    rng = random.Random(2)
    growth = [((rng.gauss(0, 0.06), rng.gauss(0, 0.06), 0), (rng.uniform(0.95, 1.57), rng.uniform(0, 6.28), 0), rng.uniform(0.55, 1)) for _ in range(blades)]
    return foliage(leaf_shape(1.0, width, bend), growth, leaf(colour, through=0.35))


def grasses(places, height=0.8, colour="#b3ab72"):
    _plant([_tuft(colour, 520, 0.008, 0.9)], places, height)


def shrubs(places, height=0.7, colour="#56703c", blossom=None):
    """Rounded bushes; with `blossom` they carry heads of flowers."""
    rng = np.random.default_rng(5)
    lumps = _dome(40, 1) * (0.5, 0.5, 0.8)
    shapes = [_scatter(np.repeat(lumps, 220, 0) + rng.normal(0, 0.085, (8800, 3)), 0.05, leaf(colour))]
    if blossom:
        heads = _dome(64, 2) * (0.68, 0.68, 1.0)
        shapes.append(_scatter(np.repeat(heads, 110, 0) + rng.normal(0, 0.032, (7040, 3)), 0.028, leaf(blossom, vary=0.2, through=0.3)))
    _plant(shapes, places, height)


def spikes(places, height=0.6, blossom="#8672b8"):
    """Lavender and its like: grey-green stalks, each ending in a spike of flowers."""
    rng = np.random.default_rng(3)
    stalks = (_dome(260, 4) * (0.6, 0.6, 0.55) + (0, 0, 0.45)) * rng.uniform(0.75, 1, (260, 1))
    buds = np.repeat(stalks, 22, 0) * rng.uniform(0.8, 1.0, (5720, 1))
    _plant([_tuft("#75875f", 420, 0.014, 1.5), _scatter(buds, 0.02, leaf(blossom, vary=0.25))], places, height)


def clipped(places, height=0.6, slim=1.0, colour="#47632f"):
    """Evergreens cut to a ball, or with a small `slim` to a column."""
    rng = np.random.default_rng(7)
    away = _dome(22000) * rng.uniform(0.8, 1, (22000, 1))
    away[::2, 2] *= -1
    taper = 1 - (1 - slim) * 0.45 * away[:, 2:]
    _plant([_scatter(away * taper ** (1, 1, 0) * (slim / 2, slim / 2, 0.5) + (0, 0, 0.46), 0.03 * math.sqrt(slim), leaf(colour))], places, height)


def pergola(width, depth, material, post=0.12, over=0.25, step=0.35, height=2.5):
    for y in (-depth / 2, depth / 2):
        for x in (-width / 2, width / 2):
            box(x, y, 0, post, post, height, material)
        box(0, y, height - 0.16, width + post + over * 2, post + 0.01, 0.17, material)
    count = round(width / step)
    slabs([(width * (i / count - 0.5), 0, height + 0.06, 0.05, depth + post + over * 2, 0.12, 0) for i in range(count + 1)], material, 0.004)


def climber(start, end, colour="#5d7a3c", blossom=None):
    """Leaves that trail along a beam or a post."""
    rng = np.random.default_rng(11)
    knots = np.linspace(start, end, 26) + rng.normal(0, 0.08, (26, 3))
    place(_scatter(np.repeat(knots, 260, 0) + rng.normal(0, 0.11, (6760, 3)), 0.05, leaf(colour)), smooth=False)
    if blossom:
        heads = np.repeat(knots, 4, 0) + rng.normal(0, 0.14, (104, 3)) - (0, 0.1, 0)
        place(_scatter(np.repeat(heads, 60, 0) + rng.normal(0, 0.04, (6240, 3)), 0.03, leaf(blossom, vary=0.2)), smooth=False)

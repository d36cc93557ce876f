"""A square of each material, wall, floor, roof, planting and sky that the catalogue offers, under its name there."""
import math
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import gardens as g
from kit.houses import slope
from kit.materials import brushed, fabric, glow, marble, paint, plaster, stone, tile, velvet, wood
from kit.plants import lawn
from kit.rooms import planks, tiles
from kit.shapes import at, box, cylinder, grid_mesh, place, slabs
from kit.studio import camera, produce, sky, sun
from mathutils import Vector, noise


def from_above(span=1.0):
    """`span` metres of the ground, in light that comes low from the upper left and shows every bump."""
    sky(0.5, "#f4f6fa", "#ffffff")
    sun(35, -130, 3.0, "#fff8ee", 8)
    camera((0, 0, span * 2), 0, 72, tilt=-90)


def slab(material, span=1.0):
    from_above(span)
    box(0, 0, -0.1, 4, 4, 0.1, material, 0)


def boards(light, dark, width=0.17, length=0.9, gap=0.003):
    slab(paint("#1c1713"))
    with at(0, 1, 0.005):
        planks(2, 2, wood(light, dark, vary=0.18), width, length, "y", gap=gap)


def laid(material, size, shift, grout, gap=0.008):
    from_above()
    tiles(0, 0, 2, 2, material, size, gap, shift, grout)


def cloth(material):
    from_above(0.3)
    steps = [i / 300 - 0.25 for i in range(151)]
    fold = lambda x, y: 0.011 * math.sin((x + y * 0.6) * 48 + 4 * noise.noise(Vector((x * 7, y * 7, 0))))
    place(grid_mesh("cloth", [[(x, y, fold(x, y)) for x in steps] for y in steps]), material)


def roof(material, kind):
    from_above(1.7)
    with at(0, -1.5):
        slope(3, 3, 0, material, kind)


def planting(ground, plant=lambda: None):
    sky(0.7, "#dbe6f2", "#ffffff")
    sun(45, -70, 3.2, "#fff0d8", 2)
    camera((0, -2.4, 1.5), 0, 55, tilt=-32)
    box(0, 2, -0.1, 10, 10, 0.1, stone(ground, 1.0, 0.5, 0, 1.0), 0)
    plant()


CLUMPS = [(x + y * 0.3, y) for y in (-0.8, -0.2, 0.5, 1.3, 2.1) for x in (-1.5, -0.8, -0.1, 0.6, 1.3)]


def meadow():
    lawn(0, 1, 5, 5, "#7f9445", 0.16)
    for start, blossom in enumerate(("#f3efe2", "#8672b8", "#e6b830")):
        g.spikes(CLUMPS[start::3], 0.42, blossom)


def gravel():
    pebbles = [(noise.random() * 4 - 2, noise.random() * 4 - 1.3, 0.01, 0.035, 0.025, 0.01 + noise.random() * 0.03, i) for i in range(16000)]
    slabs(pebbles, stone("#c9bfa9", vary=0.4), 0.007)
    g.grasses(CLUMPS[::4], 0.55)
    g.spikes(CLUMPS[2::4], 0.45)


def heavens(top, low, clouds, cloud="#ffffff", stars=0):
    sky(1.0, top, low, clouds, cloud)
    camera((0, 0, 1.6), 0, 40, 0.47)
    for i in range(stars):
        with at(noise.random() * 100 - 50, 100, noise.random() * 90 + 12, tilt=90):
            cylinder(0, 0, 0, 0.1 + 0.06 * (i % 3), 0.1, glow("#ffffff", 2))


SWATCHES = {
    "natural-oak": lambda: boards("#c9a275", "#9a7348"),
    "light-oak": lambda: boards("#d8b88c", "#b08d60", 0.2),
    "walnut-planks": lambda: boards("#7a5439", "#45291a"),
    "dark-walnut": lambda: boards("#5f3f2a", "#33200f", 0.2),
    "white-washed-ash": lambda: boards("#ded3c1", "#b5a68d"),
    "cherry-wood": lambda: boards("#9a5535", "#632f1b"),
    "ebony": lambda: boards("#40342e", "#161210"),
    "wood-panels": lambda: boards("#a57b50", "#74502e", 0.09, 90, 0.02),
    "white-marble": lambda: slab(marble("#f0eeea", "#4f4d4a", amount=0.035)),
    "marble-wall": lambda: laid(marble("#ecebe7", "#6b6256", amount=0.04), (1.0, 0.5), 0.5, "#b9b3aa", 0.004),
    "black-marble": lambda: slab(marble("#1c1c20", "#c9c4b8", amount=0.008)),
    "green-marble": lambda: slab(marble("#2f4f40", "#b9cfc0", 1.3, amount=0.015)),
    "rose-marble": lambda: slab(marble("#dcb9ac", "#8f5548", amount=0.04)),
    "white-metro-tile": lambda: laid(tile("#f0efea", vary=0.04), (0.3, 0.125), 0.5, "#a9a59c"),
    "sage-zellige": lambda: laid(tile("#93a98e", vary=0.25, wave=0.6), (0.167, 0.167), 0, "#e4e2d8"),
    "terracotta-tile": lambda: laid(stone("#b9694a", relief=0.15), (0.25, 0.25), 0, "#e0cbb5", 0.012),
    "midnight-tile": lambda: laid(tile("#2c3b52", vary=0.35, wave=0.6), (0.1, 0.333), 0, "#aab0b9"),
    "limestone": lambda: laid(stone("#d3c8b1", vary=0.08), (0.55, 0.333), 0.5, "#a99c82"),
    "slate-slabs": lambda: laid(stone("#5d666d", vary=0.25, relief=0.9), (0.5, 0.25), 0.4, "#2b3034"),
    "travertine": lambda: laid(wood("#dfcdb0", "#bfa580", 0.7, 0.06, 0.6), (1.0, 0.333), 0.5, "#b49a73", 0.004),
    "red-brick": lambda: laid(stone("#a4563f", scale=2, vary=0.3, relief=0.8), (0.3, 0.1), 0.5, "#d9c8b8", 0.014),
    "exposed-brick": lambda: laid(stone("#96604a", scale=3, vary=0.55, relief=1), (0.27, 0.09), 0.5, "#b5a99b", 0.014),
    "warm-white": lambda: slab(paint("#f0ebe0", texture=0.5), 0.5),
    "olive-paint": lambda: slab(paint("#7f8460", texture=0.5), 0.5),
    "harbour-blue": lambda: slab(paint("#4f7389", texture=0.5), 0.5),
    "clay-pink": lambda: slab(paint("#d6a491", texture=0.5), 0.5),
    "sage-paint": lambda: slab(paint("#a9b79a", texture=0.5), 0.5),
    "white-plaster": lambda: slab(plaster("#eeebe4", 0.05)),
    "limewash": lambda: slab(plaster("#d3c6b2", 0.3), 2),
    "oatmeal-linen": lambda: cloth(fabric("#d9ccb4", "#b3a58b", 1300)),
    "forest-velvet": lambda: cloth(velvet("#2f4a3c")),
    "rust-boucle": lambda: cloth(fabric("#b3633f", "#83402a", 500, bump=1)),
    "navy-wool": lambda: cloth(fabric("#36466a", "#1f2a42", 1000)),
    "wool-carpet": lambda: slab(fabric("#cfc4b1", "#b3a792", 350, bump=1), 0.5),
    "brushed-brass": lambda: slab(brushed("#b8934f")),
    "stainless-steel": lambda: slab(brushed("#b5b9bc")),
    "aged-copper": lambda: slab(brushed("#a9674a")),
    "black-steel": lambda: slab(brushed("#33353a")),
    "polished-concrete": lambda: slab(stone("#a9a9a6", 0.4, vary=0, relief=0.1), 1.5),
    "dark-concrete": lambda: slab(stone("#63646a", vary=0, relief=0.5)),
    "microcement-sand": lambda: slab(plaster("#cbbfa9", 0.22), 1.5),
    "clay-tiles": lambda: roof(stone("#b15f3f", relief=0.1), "pantiles"),
    "slate": lambda: roof(stone("#545d66", vary=0.3), "tiles"),
    "metal-seam": lambda: roof(paint("#7d858b", 0.4), "seams"),
    "cedar-shingles": lambda: roof(wood("#8f6a48", "#573d26", vary=0.3), "shingles"),
    "fresh-lawn": lambda: planting("#4f7a30", lambda: lawn(0, 1, 5, 5, "#6a9a43", count=9000)),
    "wild-meadow": lambda: planting("#5f7038", meadow),
    "gravel-garden": lambda: planting("#8f8573", gravel),
    "stone-terrace": lambda: planting("#7a766f", lambda: g.paving(0, 1, 5, 5, stone("#a7a29a"), (0.6, 0.4), 0.5)),
    "evergreen-border": lambda: planting("#3f3127", lambda: g.clipped(CLUMPS, 0.55)),
    "clear-blue": lambda: heavens("#4a90d6", "#cfe6f7", 0),
    "golden-hour": lambda: heavens("#d9a06a", "#ffd98a", 0.6, "#fff0cf"),
    "pink-sunset": lambda: heavens("#8a6fb0", "#f9a98f", 0.7, "#ffd0cf"),
    "soft-clouds": lambda: heavens("#7aa9d0", "#dfeaf2", 0.9),
    "starry-night": lambda: heavens("#0f1733", "#3b4a78", 0, stars=140),
}

for name, draw in SWATCHES.items():
    draw.__name__ = name

# Each brings its own camera and light, and keeps its true colour.
produce("swatches", lambda: None, SWATCHES.values(), size=(0.44, 0.44), true_colour=True)

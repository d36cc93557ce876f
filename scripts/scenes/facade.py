"""The front of a house with a gable, a porch and a garage, seen from the pavement."""
import math
import os
import random
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import houses as h
from kit.materials import clay, glossy, leaf, metal, paint, plaster, stone, tile, turf, wood
from kit.plants import bush, crown, house_plant, lawn, tree
from kit.rooms import tiles
from kit.shapes import at, box, cylinder, mesh, place
from kit.studio import camera, produce, sky, sun

EAVES, PITCH = 5.2, 31
MAIN = [(0.75, 1.7, 0.85, 1.4), (3.35, 1.05, 0.2, 2.15), (0.85, 1.35, 3.35, 1.35), (3.15, 1.35, 3.35, 1.35)]
GABLE = [(0.7, 2.2, 0.75, 1.65), (0.95, 1.7, 3.3, 1.45)]
GARAGE = [(0.55, 2.7, 0.0, 2.2)]
PATH = (-0.5, 1.0)


def siding(material, high=0.15):
    return lambda length, foot, top, openings, gable: h.courses(length, foot, top, openings, material, high, gable=gable)


def masonry(material, high=0.075, long=0.23, gap=0.008):
    return lambda length, foot, top, openings, gable: h.courses(length, foot, top, openings, material, high, long, gap, gable=gable)


def smooth(material):
    return lambda length, foot, top, openings, gable: h.courses(length, foot, top, openings, material, 0.1, 30, 0, gable=gable)


def board_and_batten(material):
    def skin(length, foot, top, openings, gable):
        smooth(material)(length, foot, top, openings, gable)
        h.battens(length, foot, top, openings, material, gable=gable)

    return skin


def house(main, front, roof, kind, trim, frame, door, garage, post, base, garage_skin=None, bars=(2, 2), shutters=None, edge=0.09, posts="square", lamp=None):
    """`main` and `front` cover the long wall and the gable; everything else is a material or the name of a form."""
    lamp = lamp or metal("#22211f", 0.5)
    dark = paint("#4b4640")
    with at(-4.4):
        h.facing(5.3, EAVES, MAIN, main, frame, trim, bars=bars, shutters=shutters, edge=edge)
        with at(3.875, 0, 0.2):
            h.front_door(1.05, 2.1, door, trim)
        with at(4.68, -0.02, 1.5):
            h.wall_lamp(lamp)
        with at(0, 0, EAVES):
            h.saddle(8.8, 7, PITCH, roof, kind, trim)
    box(0, 3.6, 0, 8.8, 6.8, EAVES, dark, 0)
    with at(0.9, -1.3):
        rise = 1.75 * math.tan(math.radians(42))
        h.facing(3.5, EAVES, GABLE, front, frame, trim, rise, bars=bars, edge=edge)
        for x, turn in ((0, -90), (3.5, 90)):
            with at(x, 0 if x else 1.3, 0, turn):
                front(1.3, 0.2, EAVES, [], 0)
                box(0.65, 0.06, 0, 1.3, 0.1, EAVES, dark, 0)
        for turn, x in ((-90, -0.3), (90, 3.8)):
            with at(x, 1.05, EAVES - 0.3 * math.tan(math.radians(42)), turn):
                h.slope(3.0, 2.05, 42, roof, kind)
        with at(0, -0.42, EAVES):
            h.bargeboards(3.5, 42, trim, 0.32)
    with at(-8.3, 0.7):
        h.facing(3.9, 2.75, GARAGE, garage_skin or main, frame, trim)
        with at(1.9, 0, 0):
            h.garage_door(2.7, 2.2, garage, trim)
        box(1.95, 3, 0, 3.9, 5.7, 2.75, dark, 0)
        with at(0, 0, 2.75):
            h.saddle(3.9, 5.6, 24, roof, kind, trim)
    porch(roof, kind, trim, post, base, posts)
    for x, width, y in ((-4.4, 5.3, 0), (0.9, 3.5, -1.3)):
        box(x + width / 2, y - 0.03, 0, width + 0.04, 0.08, 0.24, base)


def porch(roof, kind, trim, post, base, posts):
    box(-1.75, -0.9, 0, 5.3, 1.8, 0.16, base)
    box(-0.5, -2.0, 0, 1.9, 0.4, 0.08, base)
    with at(-1.75, -1.95, 2.62):
        h.slope(5.5, 1.95, 14, roof, kind)
        box(0, 0.02, -0.2, 5.5, 0.04, 0.2, trim)
    box(-1.75, -1.62, 2.4, 5.2, 0.16, 0.24, trim)
    for x in (-4.25, -2.55, 0.65):
        if posts == "tapered":
            box(x, -1.62, 0.16, 0.46, 0.46, 0.95, base)
            cylinder(x, -1.62, 1.11, 0.16, 1.3, post, 0.11)
        elif posts == "round":
            cylinder(x, -1.62, 0.16, 0.15, 2.25, post, 0.13)
        else:
            size = 0.08 if posts == "slim" else 0.16
            box(x, -1.62, 0.16, size, size, 2.25, post)


def street(grass="#6d9440", path=None, drive=None, path_size=(0.9, 0.6), height=0.06):
    """Lawn, path, drive, neighbours' trees and the pavement."""
    place(mesh("earth", [(-60, -40, -0.03), (60, -40, -0.03), (60, 90, -0.03), (-60, 90, -0.03)], [(0, 1, 2, 3)]), turf(grass))
    tiles(PATH[0], -5.4, PATH[1], 6.5, path or stone("#b5afa5", 0.8), path_size, grout="#8f8a80")
    tiles(-6.5, -3.9, 3.0, 9.2, drive or stone("#a5a199", 0.8), (1.5, 1.53), grout="#7d7971")
    lawn(0, -6.5, 26, 13, grass, height, 2600, 3, lambda x, y: abs(x - PATH[0]) > 0.6 and not -8 < x < -5 and y < -1.6)
    greens = [crown(1.7, leaf(c, vary=0.4), 9000, 0.15, i) for i, c in enumerate(("#6f8a4c", "#57743c", "#8a9c5c"))]
    bark, rng = wood("#6b5a48"), random.Random(3)
    for i in range(16):
        tree(-26 + i * 3.5 + rng.uniform(-1, 1), rng.uniform(13, 20), 0, rng.uniform(7, 11), rng.choice(greens), bark, i)
    for i in range(46):
        bush(-27 + i * 1.2, rng.uniform(9, 11), 0, rng.uniform(1.2, 2.0), rng.choice(greens), i * 50)
    tree(7.4, 2.2, 0, 7.5, greens[0], bark, 5)
    tree(-11.6, 2.0, 0, 6.5, greens[2], bark, 8)
    return greens


def border(shapes, places, size=(0.5, 0.8), seed=1):
    rng = random.Random(seed)
    for x, y in places:
        bush(x, y, 0, rng.uniform(*size) / 1.7, rng.choice(shapes), rng.uniform(0, 360))


def flowers(colour, places, height=0.5, seed=1):
    """Loose clumps of stalks with blossom on top."""
    stalks, petals = crown(1.0, leaf("#7d935c"), 2500, 0.13, seed), crown(1.0, leaf(colour, vary=0.25, through=0.4), 1400, 0.09, seed + 1, 40)
    for i, (x, y) in enumerate(places):
        bush(x, y, 0, height * 0.7, stalks, i * 70)
        bush(x, y, height * 0.25, height * 0.75, petals, i * 110)


FRONT = [(x, -2.0) for x in (1.2, 1.85, 2.5, 3.15, 3.8, 4.4)]
PORCH = [(x, -2.35) for x in (-4.0, -3.4, -2.8, -2.2)]


def original():
    beige, trim = siding(paint("#c9b898", 0.6), 0.2), paint("#e5dfcf", 0.5)
    house(beige, beige, stone("#75685c", 0.9, vary=0.12), "shingles", trim, trim, paint("#7c5a41", 0.5), paint("#d8ccb2", 0.5), trim, stone("#a39c90"), edge=0.06)
    green = street("#95954f", height=0.04)
    border(green[:1], FRONT[1::3] + PORCH[1:2], (0.7, 0.9))


def modern():
    white, black = smooth(plaster("#efece6", 0.03)), metal("#25262a", 0.5)
    cedar = siding(wood("#a8703f", "#6f4526", vary=0.14), 0.12)
    house(white, cedar, metal("#3b3e42", 0.55), "seams", paint("#2b2c2f", 0.4), black, wood("#a8703f", "#6f4526"), wood("#a8703f", "#6f4526"), black, stone("#8f8d89"), bars=(2, 1), edge=0.0, posts="slim")
    street("#628f3b", stone("#c9c5bc", 0.7, vary=0.05), stone("#8f8d89", 0.7, vary=0.05), (1.5, 0.72))
    grasses = crown(1.0, leaf("#a8a562"), 3600, 0.3, 4, 14, 1.2)
    border([grasses], FRONT + PORCH, (0.9, 1.2), 2)
    with at(0.35, -2.2):
        house_plant(0, 0, 0, "olive", 1.7, stone("#3a3b3d"), 4, 0.24)


def farmhouse():
    white, black = board_and_batten(paint("#f5f2ea", 0.5)), metal("#232427", 0.5)
    house(white, white, stone("#4a4b4d", 0.85, vary=0.12), "shingles", paint("#f5f2ea", 0.5), black, wood("#9a6638", "#5f3c20"), paint("#f0ece2", 0.5), wood("#9a6638", "#5f3c20"), stone("#8d857a"))
    green = street("#6a9a3e")
    border(green[1:2], FRONT[::2] + PORCH[::2], (0.75, 0.85))
    flowers("#f4f1f4", FRONT[1::2] + PORCH[1::2], 0.62, 4)


def mediterranean():
    cream = smooth(plaster("#ead9bd", 0.08))
    teal = paint("#4f7f80", 0.5)
    house(cream, cream, tile("#bf6a43", 0.6, 0.28), "pantiles", plaster("#f2e7d3", 0.04), wood("#7b5131"), teal, wood("#8a5a35", "#55341c"), plaster("#f2e7d3", 0.04), stone("#cbb798"), shutters=teal, posts="round")
    green = street("#86984a", stone("#c98d66", 0.8, vary=0.14), stone("#cbb798", 0.9, vary=0.06), (0.38, 0.38))
    border(green[2:], FRONT[::3], (0.8, 1.0))
    flowers("#8a6fb8", FRONT[1::3] + FRONT[2::3] + PORCH, 0.6, 5)
    with at(0.35, -2.3):
        house_plant(0, 0, 0, "olive", 2.1, clay("#c07b52"), 4, 0.3)
    with at(-4.6, -2.2):
        house_plant(0, 0, 0, "olive", 1.7, clay("#c07b52"), 9, 0.26)


def craftsman():
    sage = siding(paint("#7f8f74", 0.6), 0.13)
    river = stone("#97897a", 0.85, vary=0.3)
    cream = paint("#efe6d2", 0.5)

    def stone_foot(length, foot, top, openings, gable):
        h.courses(length, foot, 1.25, openings, river, 0.17, 0.42, 0.014, 0.05)
        h.courses(length, 1.25, top, openings, paint("#8a6f4f", 0.6), 0.13, 0.2, gable=gable)

    house(sage, stone_foot, wood("#6e5646", "#463529", vary=0.2), "shingles", cream, cream, wood("#8a4f2a", "#55301a"), wood("#8a5a35", "#55341c"), cream, river, bars=(2, 3), posts="tapered")
    green = street("#5f8c3a", stone("#a4786a", 0.85, vary=0.2), None, (0.24, 0.12))
    border(green, FRONT[::2] + PORCH[1::2], (0.7, 0.95))
    flowers("#d98a3c", FRONT[1::2] + PORCH[::2], 0.55, 7)


def colonial():
    brick, white = masonry(stone("#9c5844", 0.85, scale=2, vary=0.2)), paint("#f4f1ea", 0.45)
    house(brick, brick, stone("#55595e", 0.85, vary=0.14), "tiles", white, white, paint("#1f3a4d", 0.3), white, white, stone("#b9b2a6"), bars=(2, 3), shutters=paint("#23313c", 0.4), posts="round")
    green = street("#5f933a", stone("#a4614c", 0.85, vary=0.2), None, (0.24, 0.12))
    border(green[1:2], FRONT + PORCH, (0.7, 0.75))


def scandinavian():
    black, white = wood("#3a3936", "#242321", vary=0.12, rough=0.7), paint("#f4f2ec", 0.5)
    larch = wood("#c79a62", "#93693b")
    house(board_and_batten(black), board_and_batten(black), metal("#34363a", 0.55), "seams", larch, white, larch, larch, larch, stone("#a5a29b"), bars=(2, 1), edge=0.05)
    green = street("#7a9b4b", stone("#bdb9b1", 0.8, vary=0.08), stone("#b3aea5", 0.9, vary=0.05), (1.5, 0.5))
    grasses = crown(1.0, leaf("#b5ad78"), 3600, 0.28, 4, 14, 1.2)
    border([grasses, green[0]], FRONT[::2] + PORCH, (0.7, 1.0), 6)
    flowers("#f3efe2", FRONT[1::2], 0.5, 3)


def view():
    sky(1.5, "#3f7fc4", "#dbe7ef", 0.55)
    sun(38, -38, 4.2, "#ffe6c4", 0.6)
    camera((-2.9, -14.6, 1.6), -7, 30, 0.1)


if __name__ == "__main__":
    produce("facade", view, (original, modern, farmhouse, mediterranean, craftsman, colonial, scandinavian), exposure=-0.75, white=0.0)

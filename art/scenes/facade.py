"""The front of a house with a gable, a porch and a garage, seen from the pavement."""
import math
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import gardens as g
from kit import houses as h
from kit.materials import metal, paint, plaster, stone, tile, wood
from kit.shapes import at, box, cylinder
from kit.studio import camera, produce

EAVES, PITCH = 5.2, 31
MAIN = [(0.75, 1.7, 0.85, 1.4), (3.35, 1.05, 0.2, 2.15), (0.85, 1.35, 3.35, 1.35), (3.15, 1.35, 3.35, 1.35)]
GABLE = [(0.7, 2.2, 0.75, 1.65), (0.95, 1.7, 3.3, 1.45)]
GARAGE = [(0.55, 2.7, 0.0, 2.2)]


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


def street(grass, path=None, drive=None, path_size=(0.9, 0.6)):
    """Lawn, path, drive, the beds along the house and the neighbours' trees."""
    g.grass(grass, 0, -6, 26, 14)
    g.paving(-0.5, -8, 1.3, 11.6, path or stone("#a39d93", 0.8), path_size, 0.5)
    g.paving(-6.4, -6.6, 3.2, 14.6, drive or stone("#8f8b84", 0.8, vary=0.06), (1.6, 1.46))
    g.soil(2.7, -2.0, 4.2, 1.4)
    g.soil(-3.0, -2.35, 3.0, 1.1)
    g.woodland(8, [(7.6, 1.2, 7.5), (-11.6, 2.0, 6.5), (-13, -13.5, 7), (-2, -30, 12), (9, -28, 11), (18, -26, 12)])


FRONT = g.row((1.1, -2.0), (4.5, -2.0), 6)
PORCH = g.row((-4.1, -2.35), (-1.9, -2.35), 4)
PATH = g.row((-1.6, -3.4), (-1.6, -7.6), 6) + g.row((0.6, -3.4), (0.6, -7.6), 6)


def original():
    beige, trim = siding(paint("#c9b898", 0.6), 0.2), paint("#e5dfcf", 0.5)
    house(beige, beige, stone("#75685c", 0.9, vary=0.12), "shingles", trim, trim, paint("#7c5a41", 0.5), paint("#d8ccb2", 0.5), trim, stone("#a39c90"), edge=0.06)
    street("#85834d")
    g.shrubs(FRONT[1::3] + PORCH[1:2], 0.8, "#6f7345")


def modern():
    white, black = smooth(plaster("#efece6", 0.03)), metal("#25262a", 0.5)
    cedar = siding(wood("#a8703f", "#6f4526", vary=0.14), 0.12)
    house(white, cedar, paint("#3d3c3b", 0.5), "seams", paint("#2b2c2f", 0.4), black, wood("#a8703f", "#6f4526"), wood("#a8703f", "#6f4526"), black, stone("#8f8d89"), bars=(2, 1), edge=0.0, posts="slim")
    street("#5d7f39", stone("#b9b3a8", 0.7, vary=0.05), stone("#7d7b77", 0.7, vary=0.05), (1.3, 0.72))
    g.grasses(FRONT + PORCH, 1.1)
    g.clipped(PATH[::2], 0.55)
    g.grasses(PATH[1::2], 0.6)
    g.clipped([(5.0, -1.6), (5.7, -0.8)], 3.2, 0.24)


def farmhouse():
    white, black = board_and_batten(paint("#f5f2ea", 0.5)), metal("#232427", 0.5)
    house(white, white, stone("#4a4b4d", 0.85, vary=0.12), "shingles", paint("#f5f2ea", 0.5), black, wood("#9a6638", "#5f3c20"), paint("#f0ece2", 0.5), wood("#9a6638", "#5f3c20"), stone("#8d857a"))
    street("#628439")
    g.shrubs(FRONT + PORCH, 0.95, blossom="#f4f1e9")
    g.spikes(PATH, 0.55)


def mediterranean():
    cream = smooth(plaster("#ead9bd", 0.08))
    teal = paint("#4f7f80", 0.5)
    house(cream, cream, tile("#a8623f", 0.6, 0.28), "pantiles", plaster("#f2e7d3", 0.04), wood("#7b5131"), teal, wood("#8a5a35", "#55341c"), plaster("#f2e7d3", 0.04), stone("#cbb798"), shutters=teal, posts="round")
    street("#7a8544", stone("#b07a58", 0.8, vary=0.14), stone("#b8a382", 0.9, vary=0.06), (0.43, 0.43))
    g.shrubs(FRONT + PORCH, 0.85, blossom="#c93a80")
    g.spikes(PATH, 0.55)
    g.clipped([(5.0, -1.6), (5.8, -0.6), (-4.75, -0.6)], 4.4, 0.2, "#3f5730")
    g.climber((-4.4, -1.9, 2.5), (-1.8, -1.9, 2.55), blossom="#c93a80")


def craftsman():
    sage = siding(paint("#7f8f74", 0.6), 0.13)
    river = stone("#97897a", 0.85, vary=0.3)
    cream = paint("#efe6d2", 0.5)

    def stone_foot(length, foot, top, openings, gable):
        h.courses(length, foot, 1.25, openings, river, 0.17, 0.42, 0.014, 0.05)
        h.courses(length, 1.25, top, openings, paint("#8a6f4f", 0.6), 0.13, 0.2, gable=gable)

    house(sage, stone_foot, wood("#6e5646", "#463529", vary=0.2), "shingles", cream, cream, wood("#8a4f2a", "#55301a"), wood("#8a5a35", "#55341c"), cream, river, bars=(2, 3), posts="tapered")
    street("#587c38", stone("#8f7566", 0.85, vary=0.2), None, (0.43, 0.3))
    g.shrubs(FRONT[::2] + PORCH[1::2], 1.05, "#8a3f2c")
    g.shrubs(FRONT[1::2] + PORCH[::2], 0.8)
    g.shrubs(PATH, 0.5, blossom="#e6a030")


def colonial():
    brick, white = masonry(stone("#8a5745", 0.85, scale=2, vary=0.35)), paint("#f4f1ea", 0.45)
    house(brick, brick, stone("#55595e", 0.85, vary=0.14), "tiles", white, white, paint("#1f3a4d", 0.3), white, white, stone("#b9b2a6"), bars=(2, 3), shutters=paint("#23313c", 0.4), posts="round")
    street("#557f36", stone("#8a5745", 0.85, vary=0.3), None, (0.24, 0.12))
    g.shrubs(FRONT + PORCH, 0.85, blossom="#b4c0ea")
    g.clipped(PATH, 0.55)


def scandinavian():
    black, white = wood("#3a3936", "#242321", vary=0.12, rough=0.7), paint("#f4f2ec", 0.5)
    larch = wood("#c79a62", "#93693b")
    house(board_and_batten(black), board_and_batten(black), paint("#4a4846", 0.5), "seams", larch, white, larch, larch, larch, stone("#a5a29b"), bars=(2, 1), edge=0.05)
    street("#66823f", stone("#aba79f", 0.8, vary=0.08), stone("#a39e95", 0.9, vary=0.05), (1.3, 0.5))
    g.grasses(FRONT + PORCH + PATH[::2], 0.85, "#a9ab74")
    g.spikes(PATH[1::2], 0.55, "#f3efe2")


def sunset():
    """Not a style: it shows what another sky does."""
    modern()
    g.evening()


def view():
    g.afternoon(27, -52)
    camera((-4.2, -15.2, 1.7), -10, 36, 0.1)


produce("facade", view, (original, modern, farmhouse, mediterranean, craftsman, colonial, scandinavian, sunset), exposure=-0.7, white=0.0)

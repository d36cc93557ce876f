"""A kitchen with an island: units along the back wall, a window over the sink, sun from the left."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import cabinets as c
from kit import furniture as f
from kit.materials import fabric, glossy, leather, marble, metal, paint, plaster, stone, terrazzo, tile, velvet, weave, wood
from kit.plants import house_plant, stems
from kit.rooms import beams, boards_on_wall, bricks, herringbone, mouldings, planks, shell, tiles, wall_tiles
from kit.shapes import at, box
from kit.studio import camera, daylight, produce

WIDTH, DEPTH, HEIGHT = 5.0, 6.6, 2.7
LEFT, SINK, HOB = -WIDTH / 2, -0.35, 1.2
WORKTOP = 0.9
UNITS = [("pair", 0.9), ("drawers", 0.75), ("pair", 1.0), ("drawers", 0.65), ("oven", 0.8), ("door", 0.45), ("door", 0.45)]


def room(walls, frame=None, bars=(2, 1), **more):
    shell(WIDTH, DEPTH, HEIGHT, walls, back=[(SINK - LEFT - 0.6, 1.2, 1.08, 1.15)], left=[(1.7, 1.7, 0.3, 2.1)], frame=frame, bars=bars, fill=65, **more)


def splashback(material, size, shift=0.5, high=0.6, grout="#d8d3ca"):
    """Tiles between worktop and wall units, beside and under the window."""
    left, right = SINK - 0.66, SINK + 0.66
    wall_tiles((LEFT + left) / 2, 0, WORKTOP, left - LEFT, high, material, size, shift, grout)
    wall_tiles((right - LEFT) / 2, 0, WORKTOP, -LEFT - right, high, material, size, shift, grout)
    wall_tiles(SINK, 0, WORKTOP, right - left, 0.14, material, size, shift, grout)


def island(doors, top, style, seats, leg, kind, lamps, width=2.1):
    """The island with three stools towards the camera and lamps above; `lamps` draws one, given its place."""
    with at(0.05, -2.35):
        with at(width / 2, -0.42, 0, 180):
            c.base_run([("pair", 0.7)] * 3, doors, top, style, "none", height=0.92, depth=0.55, overhang=0.0)
        box(0, -0.28, 0.885, width + 0.1, 0.95, 0.04, top, 0.005)
        box(0, -0.43, 0.1, width, 0.02, 0.78, doors, 0.002)
        if style == "fluted":
            boards_on_wall(0, -0.44, 0.1, width, 0.78, doors, 0.05, 0.014)
        elif style == "shaker":
            mouldings(0, -0.44, 0.18, width, 0.62, doors, 3)
        for x in (-0.66, 0, 0.66):
            with at(x, -0.8, 0, x * 14):
                c.stool(seats, leg, kind)
        for x in (-0.62, 0.62):
            with at(x, -0.2, 1.72):
                lamps()


def on_island(bowl, pot, branch):
    c.fruit(-0.45, -2.6, 0.925, bowl)
    f.vase(0.5, -2.5, 0.925, "round", pot, 1.1)
    stems(0.5, -2.5, 1.05, 0.55, branch, 12, 5, 0.07, 0.5)


def worktop_things(jar, board):
    """Boards, jars and a herb pot on the back worktop."""
    with at(0.42, -0.07, WORKTOP, tilt=-12):
        box(0, 0, 0, 0.26, 0.02, 0.38, board, 0.008)
    with at(0.6, -0.12, WORKTOP, tilt=-12):
        box(0, 0, 0, 0.2, 0.02, 0.28, board, 0.008)
    c.crockery(-1.9, WORKTOP, 0.5, (jar, jar, "#efeae0"), -0.2, 1)
    f.vase(1.95, -0.2, WORKTOP, "jar", glossy(jar, 0.4), 1.1)
    stems(1.95, -0.2, WORKTOP + 0.14, 0.3, "#b08a52", 8, 3, 0.012, 0.25)
    house_plant(-1.15, -0.2, WORKTOP, "fern", 0.42, glossy("#efeae0"), 2, 0.065)


def original():
    room(paint("#dccfae"), trim=paint("#ece3cd"))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, tile("#c9b391", 0.4, 0.05), (0.33, 0.33), grout="#9d8d73")
    oak, top = wood("#a9713c", "#7a4c24", vary=0.04), stone("#b9aa90", 0.4, relief=0.05)
    brass = metal("#9a8453", 0.4)
    with at(LEFT):
        c.base_run(UNITS, oak, top, "shaker", "knob", brass)
    splashback(tile("#e8dcc0", 0.25, 0.03), (0.15, 0.15), 0, 0.55)
    c.wall_units(LEFT, 1.47, [0.5, 0.5, 0.5], 0.75, oak, "shaker", "knob", brass)
    c.wall_units(1.65, 1.47, [0.42, 0.42], 0.75, oak, "shaker", "knob", brass)
    c.hood(HOB, 1.6, 0.8, glossy("#ded4bd", 0.4), HEIGHT, "slim")
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, metal("#b4b4b0", 0.35))
    c.tap(SINK, -0.08, WORKTOP, metal("#b4b4b0", 0.25), "arc", 0.26)
    with at(0.05, -2.5):
        f.dining_table(oak, oak, "legs", (1.25, 0.8))
        for x, turn in ((-0.3, 180), (0.35, 172)):
            with at(x, -0.55, 0, turn):
                f.chair(oak, oak, "wood")


def modern():
    room(paint("#ece9e3"), frame=metal("#22211f", 0.5))
    planks(WIDTH, DEPTH, wood("#b8936a", "#8f6d48", vary=0.12, rough=0.34), 0.2, 2.2)
    walnut, charcoal, black = wood("#7d5c40", "#533a26", vary=0.03), paint("#3b3d3e", 0.45), metal("#201f1d", 0.4)
    top = marble("#efece6", "#a39d92")
    with at(LEFT):
        c.base_run(UNITS, walnut, top, "flat", "edge", black)
    splashback(top, (2.6, 0.6), 0)
    c.wall_units(LEFT, 1.5, [0.7, 0.7], 1.0, walnut, "flat", "none", black)
    c.wall_units(1.72, 1.5, [0.39, 0.39], 1.0, walnut, "flat", "none", black)
    c.hood(HOB, 1.62, 0.8, black, HEIGHT)
    c.sink(SINK, -0.3, WORKTOP, 0.75, 0.42, black)
    c.tap(SINK, -0.08, WORKTOP, black, "square", 0.3)
    worktop_things("#2f2d2a", walnut)
    island(charcoal, top, "flat", leather("#8f5630"), black, "back", lambda: f.pendant("dome", black, HEIGHT - 1.72, 0.17, 20))
    on_island(glossy("#2f2d2a", 0.4), glossy("#efeae0", 0.4), "#7d8f52")


def scandinavian():
    room(paint("#f5f4f0"))
    planks(WIDTH, DEPTH, wood("#d2b993", "#b59870", vary=0.1), 0.15, 2.0)
    sage, birch, steel = paint("#869a88", 0.4), wood("#c9a878", vary=0.03), metal("#c9b28a", 0.3)
    with at(LEFT):
        c.base_run(UNITS, sage, birch, "flat", "knob", birch)
    splashback(tile("#fbfaf6", 0.12, 0.02), (0.1, 0.1), 0, 0.62, "#cfcac0")
    for z in (1.5, 1.9):
        c.bar_shelf(-1.75, z, 1.35, birch, steel)
        c.crockery(-2.35, z + 0.035, 1.2, ("#ffffff", "#a9b8ab", "#e9e2d4", "#d7b98c"), seed=int(z * 10))
    c.bar_shelf(2.05, 1.5, 0.75, birch, steel)
    c.crockery(1.75, 1.535, 0.6, ("#ffffff", "#e5c46a", "#a9b8ab"), seed=2)
    c.hood(HOB, 1.62, 0.75, paint("#f5f4f0", 0.5), HEIGHT, "plaster")
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, glossy("#fbfaf6"))
    c.tap(SINK, -0.08, WORKTOP, steel)
    worktop_things("#e9e2d4", birch)
    island(sage, birch, "fluted", birch, birch, "round", lambda: f.pendant("dome", glossy("#f7f4ec", 0.3), HEIGHT - 1.72, 0.19, 14))
    on_island(birch, glossy("#f7f4ec", 0.4), "#7f9a5b")


def farmhouse():
    room(paint("#efe9dc"), bars=(2, 3))
    planks(WIDTH, DEPTH, wood("#99724b", "#5d4126", vary=0.2, rough=0.5), 0.17, 2.0)
    blue, cream, oak, iron = paint("#4f6470", 0.4), paint("#f2ecdf", 0.4), wood("#a2764a", "#66462a"), metal("#2b2926", 0.5)
    beams(WIDTH, DEPTH, HEIGHT, oak, 5, 0.14)
    with at(LEFT):
        c.base_run(UNITS, cream, wood("#a87b4c", "#6e4b2c", vary=0.02), "shaker", "cup", iron)
    splashback(tile("#f4efe3", 0.12, 0.05), (0.2, 0.075), 0.5, 0.62, "#c9c1b2")
    for z in (1.5, 1.9):
        c.bar_shelf(-1.75, z, 1.35, oak, iron)
        c.crockery(-2.35, z + 0.035, 1.2, ("#f4efe3", "#8fa3ab", "#e3d6bd"), seed=int(z * 10))
    c.wall_units(1.68, 1.5, [0.41, 0.41], 0.95, cream, "shaker", "knob", iron)
    c.hood(HOB, 1.62, 0.9, paint("#efe9dc", 0.5), HEIGHT, "plaster")
    c.sink(SINK, -0.31, WORKTOP, 0.8, 0.44, glossy("#fbf9f3"), apron=True)
    c.tap(SINK, -0.08, WORKTOP, metal("#b08d4f", 0.3))
    worktop_things("#8fa3ab", oak)
    island(blue, wood("#a87b4c", "#6e4b2c", vary=0.02), "shaker", oak, iron, "round", lambda: f.pendant("dome", metal("#3a3a38", 0.5), HEIGHT - 1.72, 0.2, 18))
    on_island(weave("#c9a878"), glossy("#f0ebe0", 0.3), "#9aa77c")


def japandi():
    room(plaster("#c6b59e", 0.07), frame=wood("#8d6a48"), trim=wood("#8d6a48"))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, stone("#b3a897", 0.6, vary=0.05, relief=0.05), (1.0, 0.6), shift=0.5)
    ash, dark, top = wood("#a98258", "#7d5a37", vary=0.02), wood("#45321f", vary=0.02), stone("#8d8479", 0.4, relief=0.05)
    black = metal("#2b2723", 0.5)
    with at(LEFT):
        c.base_run(UNITS, ash, top, "fluted", "none", black)
    box(0, -0.006, WORKTOP, WIDTH, 0.012, 0.17, top, 0)
    c.bar_shelf(-1.7, 1.55, 1.45, dark, black)
    c.crockery(-2.3, 1.585, 1.25, ("#3a332b", "#cbbfa9", "#7c7160"), seed=4)
    c.bar_shelf(2.05, 1.55, 0.75, dark, black)
    c.crockery(1.75, 1.585, 0.6, ("#cbbfa9", "#3a332b"), seed=3)
    c.hood(HOB, 1.62, 0.8, plaster("#c6b59e", 0.05), HEIGHT, "plaster")
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, black)
    c.tap(SINK, -0.08, WORKTOP, black, "square", 0.28)
    worktop_things("#5b5146", dark)
    island(dark, top, "fluted", fabric("#d8cebd"), ash, "back", lambda: f.pendant("paper", None, HEIGHT - 1.72, 0.19))
    on_island(stone("#6e6355"), stone("#3a332b"), "#a9744a")


def bohemian():
    room(plaster("#ecd6bd", 0.05), bars=(2, 2))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, stone("#a06c50", 0.6, vary=0.14, relief=0.1), (0.3, 0.3), grout="#cdb79c")
    teal, teak, brass, cane = paint("#33696b", 0.4), wood("#8a5731", vary=0.03), metal("#c39a4d", 0.3), weave("#d2a869", "#8b6534", 90)
    with at(LEFT):
        c.base_run(UNITS, teal, wood("#a5703f", "#6f4424", vary=0.02), "shaker", "knob", brass)
    splashback(tile("#e3a857", 0.15, 0.25), (0.1, 0.1), 0, 0.62, "#f0e2c8")
    for z in (1.5, 1.9):
        c.bar_shelf(-1.75, z, 1.35, teak, brass)
        c.crockery(-2.35, z + 0.035, 1.2, ("#c9683f", "#2f6d70", "#f3e7d2", "#e6b04e"), seed=int(z * 10))
    c.bar_shelf(2.05, 1.5, 0.75, teak, brass)
    c.crockery(1.75, 1.535, 0.6, ("#8c2f45", "#f3e7d2", "#e6b04e"), seed=2)
    c.hood(HOB, 1.62, 0.85, plaster("#ecd6bd", 0.05), HEIGHT, "plaster")
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, brass)
    c.tap(SINK, -0.08, WORKTOP, brass)
    worktop_things("#c9683f", teak)
    island(teal, tile("#f0e4cf", 0.2), "shaker", cane, teak, "round", lambda: f.pendant("basket", cane, HEIGHT - 1.72, 0.2, 16))
    on_island(glossy("#2f6d70", 0.2), glossy("#c9683f", 0.4), "#d7a65a")


def industrial():
    room(stone("#a8a39a", relief=0.15), frame=metal("#1d1c1a", 0.5), bars=(3, 3), trim=metal("#2a2826", 0.5))
    with at(0, -0.002):
        left, right = SINK - 0.66, SINK + 0.66
        red = stone("#85594a", scale=2, vary=0.45)
        bricks((LEFT + left) / 2, 0, WORKTOP, left - LEFT, HEIGHT - WORKTOP, red, "#9c9186")
        bricks((right - LEFT) / 2, 0, WORKTOP, -LEFT - right, HEIGHT - WORKTOP, red, "#9c9186")
        bricks(SINK, 0, 2.25, right - left, HEIGHT - 2.25, red, "#9c9186")
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, stone("#8d8a84", 0.45, vary=0.05, relief=0.05), (1.2, 1.2), grout="#6d6a65")
    dark, plank, iron, steel = paint("#33373a", 0.4), wood("#8f6238", "#4e3420"), metal("#211f1d", 0.45), metal("#c4c4c0", 0.3)
    with at(LEFT):
        c.base_run(UNITS, dark, steel, "flat", "bar", metal("#b58a55", 0.3))
    for z in (1.5, 1.92):
        c.bar_shelf(-1.75, z, 1.35, plank, iron)
        c.crockery(-2.35, z + 0.035, 1.2, ("#2f2d2a", "#d8d0c2", "#8f6238"), seed=int(z * 10))
    c.bar_shelf(2.05, 1.5, 0.75, plank, iron)
    c.crockery(1.75, 1.535, 0.6, ("#d8d0c2", "#2f2d2a"), seed=2)
    c.hood(HOB, 1.62, 0.85, steel, HEIGHT)
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, steel)
    c.tap(SINK, -0.08, WORKTOP, iron, "arc", 0.42)
    worktop_things("#33312e", plank)
    island(plank, stone("#a19d96", 0.4, relief=0.05), "flat", plank, iron, "round", lambda: f.pendant("cage", iron, HEIGHT - 1.72, 0.15, 30))
    on_island(metal("#33302d", 0.5), glossy("#33312e", 0.4), "#7b8a55")


def art_deco():
    room(paint("#f0e7d8"), frame=metal("#c39a4d", 0.3), bars=(2, 2), trim=paint("#f0e7d8", 0.4), cornice=True)
    herringbone(WIDTH, DEPTH, wood("#7a4d2b", "#3f2614", vary=0.18, rough=0.28))
    green, brass, top = paint("#1f4a47", 0.3), metal("#d0a352", 0.22), marble("#f1eee8", "#8d8a84", 1.3)
    with at(LEFT):
        c.base_run(UNITS, green, top, "fluted", "bar", brass)
    splashback(top, (2.6, 0.62), 0, 0.62)
    c.wall_units(LEFT, 1.52, [0.6, 0.6], 0.95, green, "shaker", "bar", brass)
    c.wall_units(1.72, 1.52, [0.39, 0.39], 0.95, green, "shaker", "bar", brass)
    c.hood(HOB, 1.62, 0.8, brass, HEIGHT)
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, brass)
    c.tap(SINK, -0.08, WORKTOP, brass)
    worktop_things("#1f4a47", wood("#7a4d2b"))
    island(green, top, "fluted", velvet("#a06e60"), brass, "back", lambda: f.pendant("globe", None, HEIGHT - 1.72, 0.13))
    on_island(brass, glossy("#1f4a47", 0.15), "#e8dcc4")


def mid_century():
    room(paint("#efe7d8"), frame=wood("#8a5731"), trim=wood("#8a5731"))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, terrazzo("#cfc6b4"), (0.6, 0.6))
    teak, top, brass = wood("#8a5a35", "#5c391e", vary=0.03, rough=0.35), glossy("#efe9dc", 0.3), metal("#c39a4d", 0.3)
    with at(LEFT):
        c.base_run(UNITS, teak, top, "flat", "knob", brass)
    splashback(tile("#4f7f78", 0.15, 0.2), (0.06, 0.2), 0)
    c.wall_units(LEFT, 1.5, [0.5, 0.5, 0.5], 0.7, paint("#c99a45", 0.4), "flat", "knob", teak)
    c.wall_units(1.72, 1.5, [0.39, 0.39], 0.7, teak, "flat", "knob", brass)
    c.hood(HOB, 1.62, 0.8, metal("#b9794f", 0.3), HEIGHT)
    c.sink(SINK, -0.3, WORKTOP, 0.7, 0.42, brass)
    c.tap(SINK, -0.08, WORKTOP, brass)
    worktop_things("#d9773f", teak)
    island(teak, top, "fluted", fabric("#b08433"), teak, "back", lambda: f.pendant("dome", glossy("#b85a2c", 0.2), HEIGHT - 1.72, 0.19, 14))
    on_island(teak, glossy("#2f7073", 0.15), "#6f8a45")


def view():
    daylight(16, -62)
    camera((0.85, -5.7, 1.42), 9, 29.5, -0.105)


produce("kitchen", view, (original, modern, scandinavian, farmhouse, japandi, bohemian, industrial, art_deco, mid_century))

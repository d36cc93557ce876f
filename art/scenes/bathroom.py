"""A bathroom: a tub under the window, a washstand with a mirror beside it."""
import math
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import cabinets as c
from kit import furniture as f
from kit.materials import fabric, glossy, marble, metal, paint, plaster, stone, terrazzo, tile, weave, wood
from kit.plants import house_plant, stems
from kit.rooms import boards_on_wall, planks, shell, tiles, wall_tiles
from kit.shapes import at, box, cylinder, draped, lathe, mesh, place, tube
from kit.studio import camera, daylight, produce

WIDTH, DEPTH, HEIGHT = 3.9, 5.2, 2.6
TUB, BASIN = -0.85, 1.1
WINDOW = (TUB + WIDTH / 2 - 0.6, 1.2, 1.05, 1.2)


def room(walls, frame=None, bars=(2, 1), **more):
    shell(WIDTH, DEPTH, HEIGHT, walls, back=[WINDOW], left=[(1.5, 1.1, 0.9, 1.4)], frame=frame, bars=bars, fill=36, **more)


def around_window(material, size, high, shift=0.5, grout="#d8d3ca"):
    """Tiles on the back wall up to `high`, leaving the window free."""
    left, right, sill, lintel = TUB - 0.6, TUB + 0.6, 1.02, 2.25
    if high <= sill:
        wall_tiles(0, 0, 0, WIDTH, high, material, size, shift, grout)
        return
    wall_tiles((left - WIDTH / 2) / 2, 0, 0, left + WIDTH / 2, high, material, size, shift, grout)
    wall_tiles((right + WIDTH / 2) / 2, 0, 0, WIDTH / 2 - right, high, material, size, shift, grout)
    wall_tiles(TUB, 0, 0, right - left, sill, material, size, shift, grout)
    if high > lintel:
        wall_tiles(TUB, 0, lintel, right - left, high - lintel, material, size, shift, grout)


def tub(outside, inside, kind="oval", feet=None):
    """A free-standing bath, 1.65 long: oval, block (built in) or claw."""
    if kind == "block":
        for s in (-1, 1):
            box(0, s * 0.35, 0, 1.76, 0.12, 0.6, outside, 0.02)
            box(s * 0.79, 0, 0, 0.17, 0.7, 0.598, outside, 0.02)
        box(0, 0, 0, 1.6, 0.7, 0.15, inside)
        return
    lift, scale = 0.12 if kind == "claw" else 0.0, (0.82, 0.39)
    rows_out = [(0.72, 0.0), (0.76, 0.04), (0.86, 0.25), (0.95, 0.45), (1.0, 0.57), (1.03, 0.59), (1.0, 0.6)]
    rows_in = [(1.0, 0.6), (0.95, 0.585), (0.9, 0.45), (0.8, 0.2), (0.68, 0.12), (0.01, 0.11)]
    for rows, material in ((rows_out, outside), (rows_in, inside)):
        points = [(r * scale[0] * math.copysign(abs(math.cos(a)) ** 0.8, math.cos(a)), r * scale[1] * math.copysign(abs(math.sin(a)) ** 0.8, math.sin(a)), lift + h) for r, h in rows for a in [i * math.pi / 32 for i in range(64)]]
        faces = [(j * 64 + i, j * 64 + (i + 1) % 64, (j + 1) * 64 + (i + 1) % 64, (j + 1) * 64 + i) for j in range(len(rows) - 1) for i in range(64)]
        place(mesh("tub", points, faces), material)
    if kind == "claw":
        for x in (-0.5, 0.5):
            for y in (-0.2, 0.2):
                tube([(x, y, 0.2), (x * 1.12, y * 1.25, 0.1), (x * 1.08, y * 1.2, 0.0)], 0.025, feet)


def standing_tap(material):
    tube([(0, 0, 0), (0, 0, 0.95), (0, -0.06, 1.02), (0, -0.2, 1.0), (0, -0.22, 0.93)], 0.014, material)
    tube([(0.03, 0, 0.7), (0.12, -0.02, 0.72)], 0.009, material, smooth=False)


def washstand(front, top, grip, style, basin, fitting, width=1.15, legs=None):
    """The washstand with its basin and tap; on legs it hangs free of the floor."""
    with at(BASIN - width / 2):
        lift = 0.28 if legs else 0.0
        with at(0, 0, lift):
            c.base_run([("pair", width)], front, top, style, grip, fitting, 0.5, 0.84 - lift, front)
        if legs:
            for x in (0.04, width - 0.04):
                for y in (-0.06, -0.46):
                    tube([(x, y, 0), (x, y, lift + 0.05)], 0.015, legs, smooth=False)
    lathe(BASIN, -0.25, 0.84, [(0.001, 0), (0.13, 0), (0.19, 0.05), (0.215, 0.12), (0.205, 0.12), (0.17, 0.05), (0.001, 0.02)], basin)
    c.tap(BASIN, -0.03, 0.84, fitting, "arc", 0.3)


def mirror(frame, kind="round", z=1.58):
    glass = metal("#eef2f2", 0.02)
    if kind == "round":
        with at(BASIN, 0, z, tilt=90):
            cylinder(0, 0, 0.012, 0.37, 0.006, glass, bevel=0.001)
            tube([(0.375 * math.cos(i * math.pi / 24), 0.375 * math.sin(i * math.pi / 24), 0.012) for i in range(49)], 0.013, frame, smooth=False)
    else:
        box(BASIN, -0.015, z - 0.42, 0.72, 0.02, 0.84, frame, 0.006)
        box(BASIN, -0.027, z - 0.395, 0.67, 0.004, 0.79, glass, 0)


def sconces(fitting):
    for s in (-1, 1):
        with at(BASIN + s * 0.56, -0.09, 1.52):
            f.pendant("globe", None, 0.14, 0.07)


def towels(x, rail, cloths):
    """A ladder with towels, leaning on the back wall."""
    for s in (-0.2, 0.2):
        tube([(x + s, -0.32, 0), (x + s, -0.03, 1.65)], 0.015, rail, smooth=False)
    for i in range(5):
        t = 0.25 + i * 0.16
        tube([(x - 0.2, -0.32 + 0.29 * t, 1.65 * t), (x + 0.2, -0.32 + 0.29 * t, 1.65 * t)], 0.012, rail, smooth=False)
    for cloth, t in zip(cloths, (0.89, 0.57)):
        y, z = -0.32 + 0.29 * t, 1.65 * t
        with at(x):
            draped([(y + 0.03, z - 0.3), (y + 0.025, z - 0.02), (y, z + 0.018), (y - 0.03, z - 0.02), (y - 0.05, z - 0.42)], 0.33, cloth)


def little_things(stool_material, plant_pot, bottle, leaf="fern"):
    with at(-0.05, -1.3):
        cylinder(0, 0, 0, 0.16, 0.44, stool_material, bevel=0.012)
        f.vase(-0.04, 0, 0.44, "bottle", glossy(bottle, 0.2), 0.55)
        cylinder(0.07, -0.03, 0.44, 0.035, 0.07, glossy("#f3ead9", 0.5))
    f.vase(BASIN + 0.42, -0.2, 0.84, "bottle", glossy(bottle, 0.3), 0.7)
    stems(BASIN + 0.42, -0.2, 1.02, 0.36, "#8f9a62", 6, 4)
    house_plant(-1.7, -0.75, 0, leaf, 1.25, plant_pot, 3, 0.15)


def original():
    room(paint("#d5d0bd"), trim=paint("#e3decd"))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, tile("#94846c", 0.4, 0.05), (0.3, 0.3), grout="#8d8270")
    around_window(tile("#bf9c8c", 0.25, 0.05), (0.15, 0.15), 1.5, 0, "#7d7062")
    chrome, white = metal("#c3c3c0", 0.25), glossy("#ece8dc", 0.25)
    with at(TUB, -0.45):
        tub(glossy("#a3a272", 0.3), white, "block")
        c.tap(0, 0.35, 0.6, chrome, "arc", 0.2)
    washstand(wood("#a9713c", "#7a4c24", vary=0.03), glossy("#ddd5c0", 0.35), "knob", "shaker", white, chrome)
    mirror(chrome, "square")


def modern():
    room(paint("#ebe7e0"), frame=metal("#22211f", 0.5))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, stone("#b9b3a8", 0.45, vary=0.04, relief=0.04), (1.2, 0.6), shift=0.5)
    around_window(stone("#4f5253", 0.4, vary=0.12, relief=0.05), (1.2, 0.65), HEIGHT, 0, "#2f3031")
    black, walnut, white = metal("#201f1d", 0.4), wood("#7b5334", "#4d301b", vary=0.02), glossy("#fbfaf7", 0.2)
    with at(TUB, -0.62):
        tub(white, white)
    with at(TUB + 0.98, -0.55):
        standing_tap(black)
    washstand(walnut, marble("#efece7", "#9b978f"), "none", "fluted", white, black, legs=black)
    mirror(black)
    sconces(black)
    little_things(walnut, glossy("#2f2d2a", 0.5), "#2f2d2a", "monstera")
    with at(BASIN - 0.1, -1.35):
        f.rug(1.1, 0.7, "plain", ["#dcd5c8"])


def scandinavian():
    room(paint("#f4f3ef"))
    planks(WIDTH, DEPTH, wood("#c9ae88", "#ab8e68", vary=0.1), 0.15, 2.0)
    birch, brass, white = wood("#d9bb8c", vary=0.02), metal("#c9a86a", 0.3), glossy("#fdfcf9", 0.2)
    around_window(tile("#8aa39a", 0.12, 0.16), (0.2, 0.065), HEIGHT, 0, "#f0eee8")
    with at(TUB, -0.6):
        tub(white, white)
    with at(TUB + 0.98, -0.55):
        standing_tap(brass)
    washstand(birch, glossy("#fbfaf6", 0.3), "none", "flat", white, brass, legs=birch)
    mirror(birch)
    sconces(brass)
    towels(0.22, birch, (fabric("#f4f0e7"), fabric("#8aa39c")))
    little_things(birch, fabric("#d9cdb8"), "#8aa39c")
    with at(BASIN - 0.1, -1.35):
        f.rug(1.1, 0.7, "lines", ["#f4f0e7", "#8aa39c"], fringe=True)


def farmhouse():
    room(paint("#e9e4d6"), feature=paint("#b9b9a0"), bars=(2, 3))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, stone("#8e8a83", 0.6, vary=0.12, relief=0.1), (0.25, 0.25), grout="#c9c3b7")
    boards_on_wall(0, 0, 0.1, WIDTH, 0.92, paint("#f4efe4", 0.4), 0.13, 0.006)
    oak, brass, white = wood("#a2764a", "#66462a"), metal("#a98445", 0.35), glossy("#fdfbf5", 0.2)
    with at(TUB, -0.62):
        tub(paint("#5f7480", 0.35), white, "claw", brass)
    with at(TUB + 0.98, -0.55):
        standing_tap(brass)
    washstand(paint("#5f7480", 0.4), marble("#f2efe9", "#a6a29a"), "knob", "shaker", white, brass)
    mirror(oak, "square")
    sconces(brass)
    towels(0.22, oak, (fabric("#f4efe4"), fabric("#c8b596")))
    little_things(oak, weave("#c9a878"), "#8fa3ab", "olive")


def bohemian():
    room(plaster("#e6c9ad", 0.06), bars=(2, 2))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, terrazzo(), (0.6, 0.6), grout="#d6cbb9")
    around_window(tile("#2f6f6e", 0.12, 0.22), (0.13, 0.13), 1.0, 0, "#e7d9c2")
    teak, brass, white = wood("#8a5731", vary=0.02), metal("#c39a4d", 0.3), glossy("#fdfaf2", 0.2)
    with at(TUB, -0.62):
        tub(glossy("#a85a39", 0.35), white)
    with at(TUB + 0.98, -0.55):
        standing_tap(brass)
    washstand(teak, tile("#f0e4cf", 0.2), "knob", "fluted", glossy("#2f6d70", 0.2), brass)
    mirror(weave("#d2a869", "#8b6534", 90))
    sconces(brass)
    towels(0.22, teak, (fabric("#f3e7d2"), fabric("#e6b04e")))
    little_things(weave("#d2a869", "#8b6534", 90), stone("#c98a5c"), "#8c2f45", "palm")
    with at(BASIN - 0.1, -1.35):
        f.rug(1.15, 0.75, "persian", ["#8c3a30", "#b1583f", "#e2b878", "#2f5f66", "#d98a58", "#f0dcc0"], fringe=True)


def japandi():
    room(plaster("#c2b098", 0.1), frame=wood("#8d6a48"), trim=wood("#8d6a48"))
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, stone("#8d8579", 0.6, vary=0.05, relief=0.05), (0.9, 0.6), shift=0.5, grout="#7a7367")
    ash, black = wood("#a98258", "#7d5a37", vary=0.02), metal("#2b2723", 0.5)
    around_window(tile("#6b705c", 0.3, 0.2), (0.06, 0.24), 1.0, 0, "#a39886")
    with at(TUB, -0.62):
        tub(stone("#cfc6b8", 0.6, relief=0.05), glossy("#e9e3d8", 0.3))
    with at(TUB + 0.98, -0.55):
        standing_tap(black)
    washstand(ash, ash, "none", "fluted", stone("#6e6558", 0.6), black, legs=black)
    mirror(ash)
    sconces(black)
    towels(0.22, ash, (fabric("#efe8dc"), fabric("#8a7a63")))
    little_things(ash, stone("#6e6355"), "#3a332b", "olive")


def art_deco():
    brass, white, black = metal("#d0a352", 0.22), glossy("#fdfaf2", 0.2), glossy("#1c1d1e", 0.2)
    room(paint("#e6d8c6"), frame=brass, bars=(3, 3), cornice=True)
    tiles(0, -DEPTH / 2, WIDTH, DEPTH, marble("#2a2b2c", "#a89c80", amount=0.008), (0.6, 0.6), grout="#b89a5c")
    around_window(tile("#1f4a47", 0.1, 0.3), (0.075, 0.25), HEIGHT, 0, "#b89a5c")
    with at(TUB, -0.62):
        tub(white, white, "claw", brass)
    with at(TUB + 0.98, -0.55):
        standing_tap(brass)
    washstand(paint("#b07f70", 0.3), marble(), "bar", "fluted", white, brass, legs=brass)
    mirror(brass)
    sconces(brass)
    little_things(marble(), black, "#d6ae62", "palm")


def view():
    daylight(17, -48)
    camera((0.4, -4.35, 1.2), 4, 32, -0.04)


produce("bathroom", view, (original, modern, scandinavian, farmhouse, japandi, bohemian, art_deco))

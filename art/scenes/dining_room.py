"""An empty room with doors to the garden, and the same room furnished to dine in."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import furniture as f
from kit.art import painting
from kit.materials import fabric, glossy, linen_sheer, marble, metal, paint, velvet, weave, wood
from kit.plants import house_plant, stems
from kit.rooms import planks, shell
from kit.shapes import at
from kit.studio import camera, daylight, produce

WIDTH, DEPTH, HEIGHT = 5.2, 6.4, 2.75
DOORS = (0.35, 2.1, 0.02, 2.25)


def empty(colour="#eeebe4"):
    """Only the room: every furnished version stands in exactly this one, its back wall repainted."""
    shell(WIDTH, DEPTH, HEIGHT, paint("#eeebe4"), feature=paint(colour), back=[DOORS], left=[(2.2, 1.5, 0.5, 1.9)], fill=58)
    planks(WIDTH, DEPTH, wood("#ab855c", "#80603f", vary=0.12), 0.14, 1.8)


def set_table(table, chairs, size, bowl, branch, z=0.78):
    """`table` and `chairs` draw one each; two chairs stand on either long side and one at each end."""
    with at(0.35, -2.2, 0, 0):
        table()
        w, d = size
        for x in (-0.42, 0.42):
            for s in (-1, 1):
                with at(x, s * (d / 2 + 0.16), 0, 180 if s < 0 else 0):
                    chairs()
        for s in (-1, 1):
            with at(s * (w / 2 + 0.2), 0, 0, -90 * s):
                chairs()
        f.vase(0, 0, z, "round", bowl, 1.1)
        stems(0, 0, z + 0.16, 0.6, branch, 10, 6)
        for x in (-0.42, 0.42):
            for y in (-0.27, 0.27):
                f.vase(x, y, z, "bowl", bowl, 0.62)


def hang_curtains(cloth, rod):
    with at(-WIDTH / 2 + DOORS[0] + DOORS[1] / 2, -0.09):
        f.curtains(DOORS[1], 2.52, cloth, rod, 0.4)


def modern():
    empty("#77746f")
    black, walnut = metal("#22211f", 0.4), wood("#7b5334", "#4d301b", vary=0.05)
    with at(0.35, -2.2):
        f.rug(3.3, 2.4, "border", ["#c9c0b0", "#8f8677"])
    set_table(lambda: f.dining_table(walnut, black, "trestle"), lambda: f.chair(black, fabric("#96603c"), "shell"), (1.9, 0.95), glossy("#efeae0", 0.4), "#7d8f52")
    with at(0.35, -2.2, 1.65):
        f.pendant("ring", black, HEIGHT - 1.65, 0.2, 14)
    f.frame(1.35, 1.62, 0.95, 1.2, painting("arches", ["#f3ece0", "#b3623a", "#d79b6a", "#3d4a4c"], 0.78), walnut, 0.06)
    house_plant(2.2, -0.45, 0, "fig", 1.9, glossy("#efeae1", 0.4), 3, 0.19)
    hang_curtains(linen_sheer("#f6f3ec"), black)


def scandinavian():
    empty("#a9b8b4")
    birch = wood("#dcbf92", vary=0.03)
    with at(0.35, -2.2):
        f.rug(3.3, 2.4, "diamonds", ["#f3efe6", "#7c8a86", "#f3efe6"], fringe=True)
    set_table(lambda: f.dining_table(birch, birch), lambda: f.chair(birch, fabric("#e9e3d6"), "round"), (1.9, 0.95), glossy("#f7f4ec", 0.4), "#7f9a5b")
    for x in (-0.1, 0.8):
        with at(x, -2.2, 1.62):
            f.pendant("dome", glossy("#f4f1e9", 0.3), HEIGHT - 1.62, 0.2, 14)
    for i, kind in enumerate(("botanical", "hills")):
        f.frame(1.02 + i * 0.72, 1.62, 0.6, 0.8, painting(kind, ["#f7f4ec", "#5d7359", "#9fb0a4", "#7f9698", "#e5c46a"], 0.75, i), birch, 0.06)
    house_plant(2.25, -0.45, 0, "monstera", 1.3, fabric("#d9cdb8"), 2, 0.18)
    hang_curtains(linen_sheer("#fbfaf6", 0.5), birch)


def farmhouse():
    empty("#cfc3a8")
    oak, iron = wood("#a2764a", "#66462a"), metal("#2b2926", 0.5)
    with at(0.35, -2.2):
        f.rug(3.3, 2.4, "persian", ["#c8b596", "#8d9aa0", "#e4dccb", "#74858d", "#b79d7b", "#ede4d2"], fringe=True)
    set_table(lambda: f.dining_table(oak, paint("#f0eadd", 0.4)), lambda: f.chair(paint("#f0eadd", 0.4), oak, "wood"), (1.9, 0.95), glossy("#8fa3ab", 0.3), "#9aa77c")
    with at(0.35, -2.2, 1.65):
        f.pendant("ring", iron, HEIGHT - 1.65, 0.2, 16)
    with at(1.45, -0.24):
        f.sideboard(1.4, 0.86, 0.44, oak, paint("#6d8089", 0.4), oak, 3, iron, 0.08)
        f.vase(-0.4, 0, 0.86, "tall", glossy("#f0ebe0", 0.3))
        stems(-0.4, 0, 1.2, 0.6, "#9aa77c", 8, 3)
    f.frame(1.5, 1.72, 0.9, 0.6, painting("hills", ["#ece6d8", "#b9c2b4", "#93a38c", "#6f8568", "#e7c98a"], 1.5, 4), oak, 0.03)
    hang_curtains(linen_sheer("#f1e9d8", 0.4), iron)


def bohemian():
    empty("#c98f6c")
    teak, cane = wood("#8a5731", vary=0.05), weave("#d2a869", "#8b6534", 90)
    with at(0.35, -2.2):
        f.rug(3.4, 2.5, "persian", ["#7c2f2a", "#a8443a", "#e2b878", "#27495a", "#d97f4f", "#f0dcc0"], fringe=True)
    set_table(lambda: f.dining_table(teak, teak, "round", (1.7, 1.25)), lambda: f.chair(teak, cane, "round"), (1.25, 1.25), glossy("#2f6d70", 0.25), "#d7a65a", 0.75)
    with at(0.35, -2.2, 1.6):
        f.pendant("basket", cane, HEIGHT - 1.6, 0.3, 14)
    f.frame(1.0, 1.72, 0.6, 0.8, painting("suns", ["#f4e2c6", "#c9603a", "#e6b04e", "#2f6d70"], 0.75), teak, 0.03)
    f.frame(1.7, 1.72, 0.6, 0.8, painting("grid", ["#f4e2c6", "#8c2f45", "#e6b04e", "#2f6d70", "#d97f4f"], 0.75), teak, 0.03)
    house_plant(2.2, -0.5, 0, "palm", 2.0, cane, 3, 0.2)
    hang_curtains(linen_sheer("#f3e3c8", 0.45), teak)


def art_deco():
    empty("#b98f83")
    brass = metal("#d0a352", 0.22)
    with at(0.35, -2.2):
        f.rug(3.3, 2.4, "fans", ["#1d4642", "#8f7f55"])
    set_table(lambda: f.dining_table(marble("#f1eee8", "#8d8a84"), brass, "round", (1.7, 1.25)), lambda: f.chair(brass, velvet("#2b5f5a"), "shell"), (1.25, 1.25), brass, "#e8dcc4", 0.75)
    with at(0.35, -2.2, 1.65):
        f.pendant("globe", None, HEIGHT - 1.65, 0.19)
    with at(1.5, -0.24):
        f.sideboard(1.5, 0.84, 0.44, glossy("#1d4642"), glossy("#1d4642", 0.15), brass, 4, brass, 0.18)
        with at(0.45, 0, 0.84):
            f.table_lamp(brass, "#f6e3bd", 0.5)
    f.frame(1.4, 1.7, 0.62, 0.8, painting("suns", ["#f1e3c6", "#17323a", "#d6ae62", "#b98577"], 0.78), brass, 0)
    hang_curtains(velvet("#2b5f5a"), brass)


def japandi():
    empty("#b9a78e")
    ash, dark = wood("#a27c55", "#7a5a3b", vary=0.03), wood("#3a2b20", vary=0)
    with at(0.35, -2.2):
        f.rug(3.3, 2.4, "plain", ["#ab9c82"])
    set_table(lambda: f.dining_table(ash, ash), lambda: f.chair(dark, weave("#c9a878"), "round"), (1.9, 0.95), glossy("#3a332b", 0.6), "#a9744a")
    with at(0.35, -2.2, 1.7):
        f.pendant("paper", None, HEIGHT - 1.7, 0.28)
    f.frame(1.4, 1.6, 1.1, 0.8, painting("strokes", ["#eee6d8", "#2f2a25", "#5a5148", "#a3917a"], 1.4, 3), dark, 0.07)
    house_plant(2.2, -0.45, 0, "olive", 1.8, glossy("#6e6355", 0.7), 9, 0.2)
    hang_curtains(linen_sheer("#eee5d5", 0.45), dark)


def view():
    daylight(17, -60)
    camera((0.7, -5.85, 1.35), 6, 30.5, -0.08)


produce("dining-room", view, (empty, modern, scandinavian, farmhouse, bohemian, art_deco, japandi))

"""A bedroom with a window on the left and the bed against the back wall."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import furniture as f
from kit.art import painting
from kit.beds import bed, bench, nightstand
from kit.materials import fabric, glossy, leather, linen_sheer, marble, metal, paint, plaster, stone, velvet, weave, wood
from kit.plants import house_plant
from kit.rooms import beams, boards_on_wall, bricks, herringbone, mouldings, planks, shell
from kit.shapes import at, box
from kit.studio import camera, daylight, produce

WIDTH, DEPTH, HEIGHT = 4.6, 6.0, 2.65
WINDOW = (1.35, 1.7, 0.55, 1.75)
SIDES = (-1.24, 1.24)


def room(walls, frame=None, bars=(2, 1), **more):
    shell(WIDTH, DEPTH, HEIGHT, walls, left=[WINDOW], frame=frame, bars=bars, fill=58, **more)


def hang_curtains(cloth, rod):
    with at(-WIDTH / 2 + 0.09, -WINDOW[0] - WINDOW[1] / 2, 0, 90):
        f.curtains(WINDOW[1], 2.46, cloth, rod, 0.42)


def night_tables(body, leg, lamp, kind="drawers", knob=None, shade="#f6ead3"):
    for x in SIDES:
        with at(x, -0.3):
            nightstand(body, leg, kind, knob)
            with at(0.05 if x > 0 else -0.05, 0.03, 0.54):
                f.table_lamp(lamp, shade, 0.46, power=2.2)
    f.books(SIDES[1] - 0.1, -0.4, 0.54, 2, lying=True, seed=6)


def original():
    room(paint("#c4b0a8"), trim=paint("#e6dfd0"))
    box(0, -DEPTH / 2, 0, WIDTH, DEPTH, 0.012, fabric("#85735f", "#74634f", 300), 0)
    pine = wood("#b07d47", vary=0)
    with at(0, -0.08):
        bed(pine, fabric("#e6dfd1"), fabric("#8a7166", "#b3a08a", 60), None, "panel", 0.95)
    night_tables(pine, pine, glossy("#a8916c"), knob=metal("#9a8453"), shade="#e0d0ae")
    hang_curtains(linen_sheer("#b9aa94", 0.3), metal("#9a8a66"))


def modern():
    room(paint("#e9e5de"), frame=metal("#22211f", 0.5), feature=plaster("#8d8a84", 0.08))
    planks(WIDTH, DEPTH, wood("#bd9468", "#8f6a45", vary=0.08), 0.19, 2.2)
    walnut, black = wood("#6e4930", "#432a1a", vary=0), metal("#22211f", 0.4)
    for i in range(int(WIDTH / 0.06)):
        box(-WIDTH / 2 + 0.03 + i * 0.06, -0.012, 0, 0.038, 0.024, 1.35, walnut)
    with at(0, -1.45):
        f.rug(3.2, 2.2, "border", ["#c9c0b0", "#8f8677"])
    with at(0, -0.1):
        bed(fabric("#8b8479", "#7c756a"), fabric("#f5f2ec"), fabric("#f0ece4"), fabric("#3e4b4d"), "padded", 1.12, cushions=[(0, 0.62, fabric("#b3623a")), (0.45, 0.4, fabric("#3e4b4d"))], folded=fabric("#d6cfc2"))
    night_tables(walnut, black, glossy("#2b2a28", 0.3))
    with at(0.0):
        f.frame(0, 1.95, 1.5, 0.62, painting("strokes", ["#f3eee4", "#2e3a3c", "#b3623a", "#cdbfa8"], 2.4, 6), black, 0.05)
    house_plant(-2.0, -0.45, 0, "fig", 1.75, glossy("#efeae1", 0.4), 3, 0.17)
    hang_curtains(linen_sheer("#f4f1ea"), black)


def scandinavian():
    room(paint("#f3f2ee"), bars=(2, 2), feature=paint("#9fb0a6"))
    planks(WIDTH, DEPTH, wood("#d2b993", "#b59870", vary=0.1), 0.15, 2.0)
    birch = wood("#dcbf92", vary=0)
    with at(0, -1.5):
        f.rug(3.2, 2.1, "lines", ["#f4f0e7", "#c4cbc6"], fringe=True)
    with at(0, -0.1):
        bed(birch, fabric("#fbfaf6"), fabric("#f1efe9"), fabric("#8aa39c", "#7b958e", 300), "slats", 1.0, cushions=[(-0.2, 0.45, fabric("#e5c46a")), (0.25, 0.42, fabric("#5d7077"))], folded=fabric("#cfd8d3"))
    night_tables(birch, birch, glossy("#f5f2ea"), "open")
    for i, kind in enumerate(("botanical", "hills", "botanical")):
        f.frame(-0.62 + i * 0.62, 1.68, 0.52, 0.7, painting(kind, ["#f8f5ee", "#5d7359", "#9fb0a4", "#7f9698", "#e5c46a"], 0.74, i + 3), birch, 0.05)
    house_plant(-2.0, -0.45, 0, "monstera", 1.2, fabric("#d9cdb8"), 2, 0.17)
    hang_curtains(linen_sheer("#fbfaf6", 0.5), birch)


def farmhouse():
    room(paint("#ede7da"), bars=(2, 4))
    planks(WIDTH, DEPTH, wood("#96704a", "#5d4126", vary=0.2, rough=0.5), 0.17, 2.0)
    boards_on_wall(0, 0, 0.1, WIDTH, 2.5, paint("#c3ccce", 0.5), 0.17, 0.014)
    oak, iron = wood("#a2764a", "#66462a"), metal("#2b2926", 0.5)
    beams(WIDTH, DEPTH, HEIGHT, oak, 5, 0.14)
    with at(0, -1.5):
        f.rug(3.2, 2.2, "persian", ["#c8b596", "#8d9aa0", "#e4dccb", "#74858d", "#b79d7b", "#ede4d2"], fringe=True)
    with at(0, -0.08):
        bed(iron, fabric("#faf7f0"), fabric("#f2ecdf"), fabric("#6f8791", "#62798a", 260), "iron", 1.2, cushions=[(0, 0.6, fabric("#d8c7a6")), (-0.5, 0.42, fabric("#6f8791"))], folded=fabric("#e2d6bf"))
    night_tables(oak, oak, glossy("#8ea0a5", 0.3), knob=iron)
    with at(0, -0.016):
        f.frame(0, 1.78, 1.15, 0.7, painting("hills", ["#ece6d8", "#b9c2b4", "#93a38c", "#6f8568", "#4f654c", "#e7c98a"], 1.65, 2), oak, 0.04)
    house_plant(-2.0, -0.45, 0, "olive", 1.75, weave("#c9a878"), 5, 0.18)
    hang_curtains(linen_sheer("#f1e9d8", 0.4), iron)


def japandi():
    room(plaster("#c2b098", 0.09), frame=wood("#8d6a48"), trim=wood("#8d6a48"))
    planks(WIDTH, DEPTH, wood("#b18b61", "#86643f", vary=0.07), 0.18, 2.3, "x")
    ash, dark = wood("#9b744d", "#74552f", vary=0), wood("#45321f", vary=0)
    with at(0, -1.5):
        f.rug(3.3, 2.3, "plain", ["#ab9c82"])
    with at(0, -0.08):
        bed(ash, fabric("#f3ede1"), fabric("#e4dac8"), fabric("#6b7260"), "panel", 0.85, low=True, cushions=[(0, 0.62, fabric("#8a7a63"))], folded=fabric("#b9ab95"))
    for x in SIDES:
        with at(x, -0.32):
            nightstand(dark, dark, "round")
        with at(x, -0.32, 1.25):
            f.pendant("paper", None, HEIGHT - 1.25, 0.15)
    f.vase(SIDES[0], -0.32, 0.52, "bottle", stone("#3a332b"), 0.8)
    f.frame(0, 1.62, 1.35, 0.72, painting("sea", ["#e9e0d0", "#d8ccb8", "#b9ab95", "#8f8573", "#6e675a"], 1.9), dark, 0.07)
    house_plant(-2.0, -0.45, 0, "olive", 1.7, stone("#8d8172"), 9, 0.18)
    hang_curtains(linen_sheer("#eee5d5", 0.45), dark)


def bohemian():
    room(plaster("#d3a888", 0.06), bars=(2, 2))
    planks(WIDTH, DEPTH, wood("#b07c4a", "#79502c", vary=0.2), 0.12, 1.3)
    cane, teak = weave("#d2a869", "#8b6534", 90), wood("#8a5731", vary=0)
    with at(0, -1.5):
        f.rug(3.3, 2.2, "persian", ["#8c3a30", "#b1583f", "#e2b878", "#2f5f66", "#d98a58", "#f0dcc0"], fringe=True)
    with at(0, -0.08):
        bed(teak, fabric("#fbf5e9"), fabric("#f3e7d2"), fabric("#c9683f", "#b95a34", 260), "arch", 1.35, cane, cushions=[(-0.42, 0.45, fabric("#2f6d70")), (0.0, 0.42, fabric("#e6b04e")), (0.42, 0.45, fabric("#8c2f45"))], folded=fabric("#e7c58f"))
    night_tables(teak, teak, glossy("#2f6d70", 0.25), "open", shade="#f5dfb8")
    with at(0, -1.4, 1.95):
        f.pendant("basket", cane, HEIGHT - 1.95, 0.24)
    f.frame(-1.45, 1.65, 0.5, 0.66, painting("suns", ["#f4e2c6", "#c9603a", "#e6b04e", "#2f6d70"], 0.75), teak, 0.03)
    f.frame(1.45, 1.65, 0.5, 0.66, painting("arches", ["#f4e2c6", "#8c2f45", "#e6b04e", "#d97f4f"], 0.75), teak, 0.03)
    house_plant(-1.98, -0.5, 0, "palm", 1.9, cane, 3, 0.19)
    hang_curtains(linen_sheer("#f3e3c8", 0.45), teak)


def industrial():
    room(stone("#aaa59c", relief=0.15), frame=metal("#1d1c1a", 0.5), bars=(3, 4), trim=metal("#2a2826", 0.5))
    bricks(0, 0, 0.1, WIDTH, HEIGHT - 0.1, stone("#85594a", scale=2, vary=0.45), "#9c9186")
    planks(WIDTH, DEPTH, wood("#7d5c3e", "#463120", vary=0.22, rough=0.5), 0.2, 2.0)
    iron, plank = metal("#211f1d", 0.45), wood("#8f6238", "#4e3420")
    with at(0, -1.5):
        f.rug(3.2, 2.2, "border", ["#7f7c76", "#4d4c49"])
    with at(0, -0.1):
        bed(leather("#7a4a2c"), fabric("#e9e5dd"), fabric("#6f7477", "#63686b"), fabric("#a8623a"), "channels", 1.15, cushions=[(0, 0.6, leather("#8a5836"))], folded=fabric("#d4cec3"))
    night_tables(plank, iron, metal("#33302d", 0.5), "open", shade="#e8d3ac")
    with at(0, -0.014):
        f.frame(0, 1.75, 1.2, 0.7, painting("blocks", ["#d8d0c2", "#2b2b2a", "#a3573b", "#6f7a7d", "#c99a4f"], 1.7, 5), iron, 0)
    house_plant(-1.98, -0.45, 0, "fig", 1.75, metal("#3a3835", 0.5), 6, 0.17)


def art_deco():
    room(paint("#2b3f55", 0.5), frame=metal("#c39a4d", 0.3), bars=(3, 3), trim=paint("#22344a", 0.4), cornice=True)
    herringbone(WIDTH, DEPTH, wood("#7a4d2b", "#3f2614", vary=0.18, rough=0.28))
    brass = metal("#d0a352", 0.22)
    mouldings(0, 0, 0.25, WIDTH, 2.0, brass, 3)
    with at(0, -1.5):
        f.rug(3.2, 2.2, "fans", ["#e9dcc3", "#b98577"])
    with at(0, -0.1):
        bed(velvet("#a06e60"), fabric("#fbf6ec"), fabric("#f2e9da"), velvet("#2b5f5a"), "channels", 1.4, cushions=[(-0.3, 0.44, velvet("#d6ae62")), (0.3, 0.44, velvet("#d6ae62"))], folded=fabric("#dcc7a2"))
    night_tables(marble("#20211f", "#c9b68c"), brass, brass, "round", shade="#f6e3bd")
    with at(0, -1.5, 1.95):
        f.pendant("ring", brass, HEIGHT - 1.95, 0.15, 16)
    with at(0, -2.5):
        bench(1.2, velvet("#d6ae62"), brass)
    house_plant(-1.98, -0.5, 0, "palm", 1.8, brass, 4, 0.17)
    hang_curtains(velvet("#3a5470"), brass)


def mid_century():
    teak = wood("#8a5a35", "#5c391e", vary=0, rough=0.35)
    room(paint("#efe7d8"), frame=teak, trim=teak, feature=paint("#3f6866"))
    planks(WIDTH, DEPTH, wood("#a8794c", "#7d5430", vary=0.12, rough=0.32), 0.09, 1.1)
    with at(0, -1.5):
        f.rug(3.2, 2.2, "waves", ["#e0d3ba", "#c9703f", "#2f7073", "#d3a44b"])
    with at(0, -0.1):
        bed(teak, fabric("#faf5ea"), fabric("#efe5d2"), fabric("#c2923a"), "slats", 1.1, cushions=[(-0.22, 0.45, fabric("#c2632f")), (0.25, 0.42, fabric("#2f6f70"))])
    night_tables(teak, teak, glossy("#c2632f", 0.15), knob=metal("#c39a4d"))
    f.frame(0, 1.75, 1.2, 0.8, painting("grid", ["#f3e9d4", "#d9773f", "#2f7073", "#e3b04b", "#3a2d24"], 1.5, 7), teak, 0.04)
    house_plant(-1.98, -0.45, 0, "snake", 1.15, glossy("#f3eee3", 0.3), 11, 0.17)
    hang_curtains(linen_sheer("#f3e9d4", 0.45), teak)


def view():
    daylight(15, -52)
    camera((0.55, -5.2, 1.25), 6.5, 31, -0.1)


produce("bedroom", view, (original, modern, scandinavian, farmhouse, japandi, bohemian, industrial, art_deco, mid_century))

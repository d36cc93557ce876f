"""A living room with tall windows on the left: one camera and one shell, furnished in many styles."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import furniture as f
from kit.art import painting
from kit.materials import fabric, glossy, leather, linen_sheer, marble, metal, paint, plaster, stone, tile, velvet, weave, wood
from kit.plants import house_plant, stems
from kit.rooms import beams, boards_on_wall, bricks, herringbone, mouldings, planks, shell
from kit.shapes import at, box, soft_box
from kit.studio import camera, daylight, produce

WIDTH, DEPTH, HEIGHT = 5.4, 6.4, 2.7
WINDOWS = [(0.75, 1.3, 0.3, 2.1), (2.5, 1.3, 0.3, 2.1)]


def room(walls, frame=None, bars=(2, 1), **more):
    shell(WIDTH, DEPTH, HEIGHT, walls, left=WINDOWS, frame=frame, bars=bars, fill=55, **more)


def hang_curtains(cloth, rod):
    for place, width, _, _ in WINDOWS:
        with at(-WIDTH / 2 + 0.09, -place - width / 2, 0, 90):
            f.curtains(width, 2.52, cloth, rod, 0.3)


def on_table(z=0.37, pots="#e7dfd2", branch="#8b9a63", x=0.15, y=-2.1):
    """Books with a bowl, and a vase with branches."""
    with at(x, y):
        top = f.books(-0.26, 0.02, z, 3, lying=True, seed=4)
        f.vase(-0.26, 0.02, top, "bowl", glossy(pots, 0.4), 0.6)
        f.vase(0.22, 0.08, z, "round", glossy(pots, 0.5), 0.95)
        stems(0.22, 0.08, z + 0.12, 0.5, branch, seed=3)


def original():
    room(paint("#d3c3a0"), trim=paint("#e9e0cb", 0.5))
    planks(WIDTH, DEPTH, wood("#a9794a", rough=0.35, vary=0.1), 0.08, 0.9, "x")
    with at(0.3, -0.65):
        f.sofa(2.0, fabric("#857259", "#9a8770"), wood("#5b4030"), "round", 2, cushions=[(-0.5, 0.4, fabric("#6f4638"))])
    with at(0.25, -2.0):
        f.coffee_table(wood("#7a5032"), wood("#7a5032"), "slab", (1.0, 0.55))
        f.books(-0.2, 0, 0.37, 2, lying=True)
    with at(-1.35, -0.45):
        f.shade_lamp(1.5, "#e6d3a8", metal("#8f7a4f", 0.4), 0.2, "cone", 1.2)
    with at(2.0, -0.3):
        f.sideboard(1.0, 0.75, 0.42, wood("#8a5d3b"), doors=2, knob=metal("#9a8453"), lift=0.05)
        f.vase(0.2, 0, 0.75, "jar", glossy("#b9a98c"))
    hang_curtains(linen_sheer("#d6c7a2", 0.35), metal("#8f7a4f"))


def modern():
    room(paint("#ebe6dd"), frame=metal("#23231f", 0.5))
    planks(WIDTH, DEPTH, wood("#b8936a", "#8f6d48", vary=0.12, rough=0.34), 0.2, 2.2)
    box(0.2, -0.004, 0, 3.3, 0.008, HEIGHT, paint("#1c1713"), 0)
    boards_on_wall(0.2, -0.008, 0, 3.3, HEIGHT, wood("#8a6040", "#5d3d25", vary=0.1), 0.066, 0.018, 0.022)
    rust, slate = fabric("#b3623a"), fabric("#3d4a4c")
    with at(0.1, -1.85):
        f.rug(3.3, 2.3, "border", ["#c9c0b0", "#8f8677"])
    with at(0.2, -0.75):
        f.sofa(2.7, fabric("#cbc3b4", "#b3ab9b"), metal("#23231f"), "slim", 3, throw=fabric("#c98a5c"),
               cushions=[(-0.95, 0.5, rust), (-0.5, 0.44, fabric("#efebe2")), (0.95, 0.5, slate)])
    with at(0.05, -2.1):
        f.coffee_table(marble(), metal("#23231f"), "pair")
    with at(1.8, -1.85, 0, -62):
        f.armchair(leather("#8f5630"), metal("#23231f"), "wood")
    with at(1.95, -0.4):
        f.arc_lamp(metal("#26241f", 0.35), 0.75, 2.15)
    with at(0.2, -0.03):
        f.frame(-0.52, 1.68, 0.82, 1.08, painting("arches", ["#f3ece0", "#b3623a", "#d79b6a", "#3d4a4c"], 0.75), wood("#c9a878"), 0.05)
        f.frame(0.46, 1.68, 0.82, 1.08, painting("strokes", ["#f5f1e8", "#2e3a3c", "#c98a5c", "#d8cdbb"], 0.75, 4), wood("#c9a878"), 0.05)
    house_plant(-2.15, -0.45, 0, "fig", 1.9, glossy("#f1ede6", 0.4), 3, 0.2)
    with at(2.32, -0.2):
        f.shelf(0.7, 1.5, 0.3, wood("#3a3027"), 4, 3)
    f.books(0.41, -2.22, 0.27, 3, lying=True, seed=4)
    f.vase(-0.15, -2.1, 0.36, "round", glossy("#2f2d2a", 0.5))
    stems(-0.15, -2.1, 0.48, 0.5, "#7d8f52", seed=3)
    hang_curtains(linen_sheer("#f6f3ec"), metal("#23231f"))


def scandinavian(wall="#a9b8b4", floor=("#d2b993", "#b59870"), sofa=("#d2cec4", "#bdb9af")):
    room(paint("#f3f0e8"), bars=(2, 3), feature=paint(wall))
    planks(WIDTH, DEPTH, wood(*floor, vary=0.1), 0.15, 2.0)
    birch, wool = wood("#dcbf92", vary=0), fabric("#f0ece3", "#dfd9cd", 380)
    with at(0.1, -1.9):
        f.rug(3.0, 2.1, "diamonds", ["#f3efe6", "#57564f", "#f3efe6"], fringe=True)
    with at(0.15, -0.75):
        f.sofa(2.5, fabric(*sofa), birch, "slim", 3, throw=wool,
               cushions=[(-0.85, 0.5, fabric("#e5c46a")), (-0.42, 0.42, fabric("#f2efe8")), (0.85, 0.48, fabric("#5d7077"))])
    with at(0.1, -2.05):
        f.coffee_table(birch, birch, "round", (1.1, 0.7))
    with at(1.88, -1.9, 0, -58):
        f.armchair(wool, birch, "wood")
    with at(1.75, -0.42):
        f.tripod_lamp(birch, "#f7efe0", 1.6)
    with at(0.15):
        for i, (kind, colours) in enumerate((("botanical", ["#f7f4ec", "#5d7359", "#8fa07e"]), ("hills", ["#f2efe6", "#a9b9b8", "#7f9698", "#566e72", "#e5c46a"]), ("botanical", ["#f7f4ec", "#3f4f4a", "#6f8579"]))):
            f.frame(-0.72 + i * 0.72, 1.66, 0.6, 0.8, painting(kind, colours, 0.75, i), birch, 0.06)
    house_plant(-2.15, -0.45, 0, "monstera", 1.35, fabric("#d9cdb8"), 2, 0.19)
    with at(2.35, -0.22):
        f.shelf(0.62, 1.9, 0.3, birch, 5, 8, colours=("#e9e3d6", "#9fb0ae", "#e5c46a", "#5d7077", "#cdbfa6"), clay_tones=("#ffffff", "#d9cdbc", "#8b9a94"))
    on_table(0.40, "#f3efe8", "#7f9a5b", 0.05, -2.0)
    hang_curtains(linen_sheer("#fbfaf6", 0.5), birch)


def farmhouse():
    room(paint("#efe9dc"), bars=(2, 4))
    planks(WIDTH, DEPTH, wood("#9c7448", "#5d4126", vary=0.2, rough=0.5), 0.17, 2.0)
    boards_on_wall(0, 0, 0.1, WIDTH, HEIGHT - 0.1, paint("#e6dfd0", 0.5), 0.17, 0.014)
    oak = wood("#a2764a", "#66462a")
    beams(WIDTH, DEPTH, HEIGHT, oak, 5, 0.15)
    with at(0.1, -1.9):
        f.rug(3.2, 2.2, "lines", ["#bfae8e", "#66767e", "#e4dccb"], fringe=True)
    with at(0.15, -0.78):
        f.sofa(2.6, fabric("#ece5d6", "#ddd4c2"), oak, "round", 3, throw=fabric("#7b8c95"),
               cushions=[(-0.95, 0.5, fabric("#5f7684")), (-0.5, 0.44, fabric("#d8c7a6")), (0.55, 0.44, fabric("#d8c7a6")), (0.98, 0.5, fabric("#5f7684"))])
    with at(0.1, -2.1):
        f.coffee_table(oak, metal("#2b2926", 0.5), "trestle", (1.25, 0.7))
    with at(1.88, -2.0, 0, -60):
        f.armchair(leather("#8a5a38"), oak, "block")
    with at(1.95, -0.35):
        f.side_table(oak, metal("#2b2926"), 0.55)
        with at(0, 0, 0.55):
            f.table_lamp(glossy("#6f8791", 0.3), height=0.56)
    with at(0.15, -0.016):
        f.frame(0, 1.72, 1.5, 0.85, painting("hills", ["#e9e4d6", "#b9c2b4", "#93a38c", "#6f8568", "#4f654c", "#e7c98a"], 1.75, 5), oak, 0)
    house_plant(-2.15, -0.45, 0, "olive", 1.95, weave("#c9a878"), 5, 0.21)
    on_table(0.41, "#f0ebe0", "#9aa77c", 0.05)
    hang_curtains(linen_sheer("#f1e9d8", 0.4), metal("#2b2926"))


def japandi():
    room(plaster("#c2b098", 0.09), frame=wood("#8d6a48"), bars=(2, 1), trim=wood("#8d6a48"))
    planks(WIDTH, DEPTH, wood("#b9946a", "#8d6c48", vary=0.07), 0.18, 2.3, "x")
    ash, dark = wood("#a27c55", "#7a5a3b", vary=0), wood("#4a3626", vary=0)
    with at(0.1, -1.9):
        f.rug(3.1, 2.2, "plain", ["#ab9c82"])
    with at(0.1, -0.8):
        f.sofa(2.6, fabric("#d6cab6", "#c4b7a1"), ash, "none", 3, low=0.07, plinth=True,
               cushions=[(-1.0, 0.46, fabric("#8a7a63")), (1.0, 0.46, fabric("#5b6653")), (0.6, 0.4, fabric("#efe8dc"))])
    with at(0.05, -2.05):
        f.coffee_table(dark, dark, "drum", (1.15, 0.7))
    with at(1.88, -1.95, 0, -60):
        f.armchair(fabric("#6f7460"), dark, "wood")
    with at(-0.95, -1.25, 1.72):
        f.pendant("paper", None, HEIGHT - 1.72, 0.27)
    with at(1.35):
        f.frame(-1.2, 1.55, 1.15, 0.8, painting("strokes", ["#eee6d8", "#2f2a25", "#5a5148", "#a3917a"], 1.45, 8), dark, 0.07)
    with at(2.15, -0.25):
        f.sideboard(1.0, 0.62, 0.4, ash, leg=dark, doors=3)
        f.vase(-0.2, 0, 0.62, "tall", glossy("#2f2b27", 0.6))
        stems(-0.2, 0, 0.95, 0.75, "#a9744a", 6, 8, 0.045)
        f.vase(0.25, 0, 0.62, "jar", stone("#b7a68f"))
    house_plant(-2.2, -0.45, 0, "olive", 1.75, stone("#8d8172"), 9, 0.2)
    on_table(0.37, "#6e6355", "#7c8457", 0.0, -2.05)
    hang_curtains(linen_sheer("#eee5d5", 0.45), dark)


def bohemian():
    room(plaster("#d9b493", 0.08), bars=(2, 2))
    planks(WIDTH, DEPTH, wood("#b07c4a", "#79502c", vary=0.2), 0.12, 1.3)
    cane, teak = weave("#d2a869", "#8b6534", 90), wood("#8a5731", vary=0)
    with at(0.1, -1.9):
        f.rug(3.3, 2.3, "persian", ["#7c2f2a", "#a8443a", "#e2b878", "#27495a", "#d97f4f", "#f0dcc0"], fringe=True)
    with at(0.15, -0.75):
        f.sofa(2.5, velvet("#94502f"), teak, "round", 2, throw=fabric("#f0e4cf", "#d8b98d"),
               cushions=[(-0.95, 0.5, fabric("#2f6d70")), (-0.5, 0.45, fabric("#e6b04e")), (0.2, 0.4, fabric("#f2e6d0", "#b1493c", 200)), (0.55, 0.48, fabric("#8c2f45")), (0.95, 0.5, fabric("#e9d3ae"))])
    with at(0.1, -2.05):
        f.coffee_table(teak, cane, "drum", (1.15, 0.7))
    with at(1.88, -1.95, 0, -58):
        f.armchair(fabric("#f0e6d4"), cane, "wood")
    with at(1.0, -1.15, 1.78):
        f.pendant("basket", cane, HEIGHT - 1.78, 0.24)
    with at(0.05):
        f.frame(-0.85, 1.72, 0.62, 0.82, painting("suns", ["#f4e2c6", "#c9603a", "#e6b04e", "#2f6d70"], 0.75), teak, 0.03)
        f.frame(-0.1, 1.85, 0.56, 0.56, painting("grid", ["#f4e2c6", "#8c2f45", "#e6b04e", "#2f6d70", "#d97f4f"], 1), cane, 0.03)
        f.frame(-0.1, 1.33, 0.56, 0.36, painting("hills", ["#f4d9b8", "#e39a62", "#c9603a", "#8c2f45", "#f6c667"], 1.5), teak, 0.0)
    house_plant(-2.15, -0.5, 0, "palm", 2.1, cane, 3, 0.23)
    house_plant(-1.5, -0.3, 0, "snake", 0.95, glossy("#2f6d70", 0.3), 5, 0.14)
    house_plant(2.3, -0.4, 0, "monstera", 1.5, stone("#c98a5c"), 7, 0.2)
    with at(-1.15, -2.35):
        soft_box(0, 0, 0, 0.52, 0.52, 0.28, leather("#8f5a30"), 0.14, 0.2)
    on_table(0.37, "#2f6d70", "#d7a65a", 0.05, -2.05)
    hang_curtains(linen_sheer("#f3e3c8", 0.45), teak)


def industrial():
    room(stone("#a9a49b", relief=0.15), frame=metal("#1d1c1a", 0.5), bars=(3, 4), trim=metal("#2a2826", 0.5), ceiling=stone("#b6b1a8", relief=0.1))
    bricks(0, 0, 0.1, WIDTH, HEIGHT - 0.1, stone("#85594a", scale=2, vary=0.45), "#9c9186")
    planks(WIDTH, DEPTH, wood("#7d5c3e", "#463120", vary=0.22, rough=0.5), 0.2, 2.0)
    iron, plank = metal("#211f1d", 0.45), wood("#8f6238", "#4e3420")
    with at(0.1, -1.9):
        f.rug(3.2, 2.2, "persian", ["#3c4248", "#5a5f63", "#9b8f80", "#2d3237", "#7d6a58", "#b8a995"])
    with at(0.15, -0.78):
        f.sofa(2.6, leather("#633820"), iron, "box", 3, throw=fabric("#4b5358"),
               cushions=[(-0.85, 0.48, fabric("#3e4a50")), (0.9, 0.48, fabric("#b9a88f"))])
    with at(0.1, -2.1):
        f.coffee_table(plank, iron, "trestle", (1.3, 0.7))
    with at(1.88, -1.95, 0, -60):
        f.armchair(leather("#2f2a26"), iron, "wood")
    for x in (-0.55, 0.15, 0.85):
        with at(x, -1.15, 1.95):
            f.pendant("cage", iron, HEIGHT - 1.95, 0.13, 26)
    with at(0.15, -0.014):
        f.frame(0, 1.55, 1.35, 0.75, painting("blocks", ["#d8d0c2", "#2b2b2a", "#a3573b", "#6f7a7d", "#c99a4f"], 1.8, 3), iron, 0)
    with at(2.2, -0.24):
        f.shelf(0.85, 2.0, 0.34, plank, 5, 4, metal_frame=iron)
    house_plant(-2.15, -0.45, 0, "fig", 1.9, metal("#3a3835", 0.5), 6, 0.2)
    on_table(0.41, "#33312e", "#7b8a55", 0.05)


def art_deco():
    room(paint("#1f4a47", 0.5), frame=metal("#c39a4d", 0.3), bars=(3, 3), trim=paint("#163835", 0.4), cornice=True)
    herringbone(WIDTH, DEPTH, wood("#7a4d2b", "#3f2614", vary=0.18, rough=0.28))
    brass, green = metal("#d0a352", 0.22), velvet("#a06e60")
    mouldings(0, 0, 0.25, WIDTH, 2.05, brass, 5)
    with at(0.1, -1.9):
        f.rug(3.2, 2.2, "fans", ["#17323a", "#7f7150"])
    with at(0.1, -0.8):
        f.sofa(2.4, green, brass, "round", 2, plinth=True,
               cushions=[(-0.85, 0.46, velvet("#d6ae62")), (0.85, 0.46, velvet("#d6ae62")), (0.45, 0.4, velvet("#f0dfcf"))])
    with at(0.05, -2.1):
        f.coffee_table(marble("#20211f", "#c9b68c"), brass, "round", (1.2, 0.7))
    with at(1.88, -2.0, 0, -55):
        f.armchair(velvet("#e6d3b6"), brass, "tub")
    with at(0.1, -1.9, 1.95):
        f.pendant("ring", brass, HEIGHT - 1.95, 0.17, 16)
    with at(0.1, -0.02):
        f.frame(0, 1.6, 0.82, 1.05, painting("suns", ["#f1e3c6", "#17323a", "#d6ae62", "#c8786a"], 0.78), brass, 0)
    for x in (-1.5, 1.72):
        with at(x, -0.42):
            f.side_table(marble("#20211f", "#c9b68c"), brass, 0.58)
            with at(0, 0, 0.58):
                f.table_lamp(glossy("#17323a", 0.12), "#f6e3bd", 0.54)
    house_plant(-2.2, -0.5, 0, "palm", 1.9, brass, 4, 0.2)
    on_table(0.40, "#d6ae62", "#e8dcc4", 0.05, -2.1)
    hang_curtains(velvet("#2b5f5a"), brass)


def mid_century():
    room(paint("#efe7d8"), frame=wood("#8a5731"), trim=wood("#8a5731"), feature=paint("#bd9258"))
    planks(WIDTH, DEPTH, wood("#b47f4c", "#85562f", vary=0.12, rough=0.32), 0.09, 1.1)
    teak = wood("#9a5f33", "#643a1c", vary=0, rough=0.35)
    with at(0.1, -1.9):
        f.rug(3.1, 2.1, "waves", ["#f0e4cd", "#d9773f", "#2f7073", "#e3b04b"])
    with at(0.1, -0.75):
        f.sofa(2.5, fabric("#2f6f70", "#285f61"), teak, "slim", 3,
               cushions=[(-0.9, 0.46, fabric("#e08a45")), (0.5, 0.42, fabric("#f0e4cd")), (0.9, 0.46, fabric("#e3b04b"))])
    with at(0.05, -2.05):
        f.coffee_table(teak, teak, "round", (1.3, 0.7))
    with at(1.88, -1.95, 0, -58):
        f.armchair(fabric("#d9773f"), teak, "wood")
    with at(1.1, -1.1, 1.85):
        f.pendant("globe", None, HEIGHT - 1.85, 0.16)
    with at(0.1):
        f.frame(-0.1, 1.66, 1.3, 0.9, painting("blocks", ["#f3e9d4", "#d9773f", "#2f7073", "#e3b04b", "#3a2d24"], 1.44, 7), teak, 0.04)
    with at(2.05, -0.25):
        f.sideboard(1.15, 0.72, 0.42, teak, leg=teak, doors=3, lift=0.2)
        f.vase(-0.32, 0, 0.72, "bottle", glossy("#2f7073", 0.12))
        f.vase(-0.12, 0.03, 0.72, "round", glossy("#d9773f", 0.15), 0.8)
        with at(0.3, 0, 0.72):
            f.table_lamp(tile("#e3b04b"), height=0.5)
    house_plant(-2.15, -0.45, 0, "fig", 1.85, glossy("#f3eee3", 0.3), 11, 0.19)
    on_table(0.40, "#e3b04b", "#6f8a45", 0.05, -2.0)
    hang_curtains(linen_sheer("#f3e9d4", 0.45), teak)


def coastal():
    room(paint("#f3f1ea"), bars=(2, 4))
    planks(WIDTH, DEPTH, wood("#c9b9a0", "#a39278", vary=0.12, rough=0.55), 0.18, 2.2)
    boards_on_wall(0, 0, 0.1, WIDTH, HEIGHT - 0.1, paint("#b4c8d4", 0.5), 0.17, 0.014)
    drift, cane, navy = wood("#b3a088", "#857460"), weave("#c9a878", "#8b6534", 90), fabric("#27415f")
    with at(0.1, -1.9):
        f.rug(3.2, 2.2, "lines", ["#d6ccb8", "#35557a"], fringe=True)
    with at(0.15, -0.78):
        f.sofa(2.6, fabric("#e4e0d6", "#d4cfc3"), drift, "box", 3, plinth=True, throw=fabric("#5f8aa6"),
               cushions=[(-0.9, 0.5, navy), (-0.48, 0.42, fabric("#8fb4c4")), (0.5, 0.42, fabric("#d8c7a6")), (0.9, 0.5, navy)])
    with at(0.05, -2.05):
        f.coffee_table(drift, cane, "drum", (1.15, 0.7))
    with at(1.8, -1.9, 0, -58):
        f.armchair(fabric("#4f7494"), cane, "wood")
    with at(-1.0, -1.15, 1.85):
        f.pendant("basket", cane, HEIGHT - 1.85, 0.24)
    with at(1.85, -0.35):
        f.side_table(drift, drift, 0.55)
        with at(0, 0, 0.55):
            f.table_lamp(glossy("#35557a", 0.15), height=0.56)
    with at(0.15, -0.016):
        f.frame(0, 1.68, 1.5, 0.9, painting("sea", ["#f5f3ec", "#dfe9ec", "#a9cbd6", "#3f7f9f", "#6fb0b4", "#e6d8bb"], 1.7), drift, 0.05)
    house_plant(-2.15, -0.5, 0, "palm", 1.9, cane, 4, 0.21)
    on_table(0.37, "#6fa3b0", "#cdbb8f", 0.05, -2.05)
    hang_curtains(linen_sheer("#fbfaf6", 0.5), drift)


# Not styles: each changes one thing, as a tool of the app does.
def new_paint():
    scandinavian(wall="#b0704f")


def new_floor():
    scandinavian(floor=("#6b4730", "#3f2818"))


def new_sofa():
    scandinavian(sofa=("#8f4a2a", "#7c3f24"))


def view():
    daylight(15, -58)
    camera((0.7, -5.75, 1.15), 5.5, 29.5, -0.04)


if __name__ == "__main__":
    produce("living-room", view, (original, modern, scandinavian, farmhouse, japandi, bohemian, industrial, art_deco, mid_century, coastal, new_paint, new_floor, new_sofa))

"""A back garden between fences: a terrace at the far end, open ground in front of it."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import furniture as f
from kit import gardens as g
from kit import houses as h
from kit.materials import clay, fabric, glossy, glow, metal, paint, plaster, stone, water, weave, wood
from kit.plants import house_plant
from kit.shapes import at, box, cylinder, lathe, round_profile, tube
from kit.studio import camera, produce

WIDTH, BACK = 11.0, 3.4
TERRACE = (1.2, 0.9)


def plot(grass, boundary):
    """`boundary` draws a fence or wall of the length it is given."""
    g.grass(grass, 0, -2, 12, 12)
    g.woodland(BACK + 5, [(-7.2, 4.6, 6.5), (7.4, 5.2, 7)])
    with at(-WIDTH / 2, BACK):
        boundary(WIDTH)
    with at(-WIDTH / 2, BACK - 9, 0, 90):
        boundary(9)
    with at(WIDTH / 2, BACK, 0, -90):
        boundary(9)
    g.soil(0, BACK - 0.6, WIDTH, 1.2)


def fence(material, kind, height=1.8):
    return lambda length: h.fence(length, height, material, kind)


def garden_wall(material, coping, high, long, gap):
    def build(length):
        box(length / 2, 0.1, 0, length, 0.2, 1.8, coping, 0)
        h.courses(length, 0, 1.8, [], material, high, long, gap)
        box(length / 2, 0.08, 1.8, length, 0.32, 0.06, coping)

    return build


def terrace(material, size, shift=0.5):
    """Lays the terrace and gives the place in its middle."""
    g.paving(*TERRACE, 5.4, 4.2, material, size, shift)
    return at(*TERRACE, g.GROUND + 0.006)


def stepping_stones(material, x=1.2):
    for i in range(7):
        box(x, -1.65 - i * 0.72, 0, 1.2, 0.52, g.GROUND, material, 0.01)


def pool(x, y, width, depth, edge):
    for s in (-1, 1):
        box(x, y + s * (depth / 2 + 0.2), 0, width + 0.8, 0.4, 0.13, edge, 0.01)
        box(x + s * (width / 2 + 0.2), y, 0, 0.4, depth, 0.13, edge, 0.01)
    box(x, y, 0, width, depth, 0.09, water("#1f7583"), 0)


def lounge(cloth, frame, first, second):
    with at(0, 0.8):
        f.sofa(2.6, cloth, frame, "box", 3, plinth=True, cushions=[(-0.85, 0.48, first), (0.45, 0.42, second), (0.85, 0.48, first)])
    for s in (-1, 1):
        with at(s * 1.4, -0.55, 0, -s * 70):
            f.armchair(cloth, frame)


def dining(top, frame, seat, kind):
    f.dining_table(top, frame, "legs", (2.2, 0.95))
    for x in (-0.68, 0, 0.68):
        for s in (-1, 1):
            with at(x, s * 0.65, 0, 180 if s < 0 else 0):
                f.chair(frame, seat, kind)
    house_plant(0, 0, 0.755, "fern", 0.45, glossy("#efeae0"), 2, 0.08)


def festoon():
    h.string_lights([(x, -1.58, 2.3 - 0.22 * (1 - (x / 2) ** 2)) for x in (-2, -1, 0, 1, 2)])


def back_bed(count, y=0.6):
    return g.row((-5.1, BACK - y), (-1.9, BACK - y), count) + g.row((4.3, BACK - y), (5.1, BACK - y), 2)


def original():
    plot("#85834d", fence(wood("#8a8071", "#5d554a", vary=0.25, rough=0.9), "boards"))
    g.paving(1.2, 1.4, 3.6, 2.4, stone("#8d897f", 0.9, vary=0.16), (0.6, 0.6))
    plastic = glossy("#d9d8cf", 0.5)
    for x, turn in ((0.7, 24), (1.9, -35)):
        with at(x, 1.5, g.GROUND, turn):
            f.chair(plastic, plastic, "metal")
    with at(-4.6, 1.2):
        boards = wood("#75604a", vary=0.2, rough=0.9)
        box(1.1, 0.9, 0, 2.18, 1.78, 2.0, boards)
        h.courses(2.2, 0, 2.0, [], boards)
        box(0.8, -0.04, 0.08, 0.8, 0.03, 1.8, paint("#55604f"))
        with at(0, 0, 2.0):
            h.saddle(2.2, 1.8, 22, stone("#55524d"), "shingles", boards, 0.15)
    g.shrubs([(4.6, 2.7), (-1.5, 2.9)], 0.8, "#6f7345")
    g.grasses(g.row((-2, 2.6), (5, 2.9), 6, 0.3) + [(-0.7, 0.2), (3.1, 0.4)], 0.4, "#8f8a55")


def modern():
    pale, black, teak = stone("#a09a8f", 0.7, vary=0.05, relief=0.1), paint("#232426", 0.5), wood("#96683f", vary=0.14)
    plot("#5d7f39", fence(teak, "slats"))
    with terrace(pale, (1.35, 0.7)):
        g.pergola(4.2, 3.0, black, over=0, step=0.22)
        lounge(fabric("#d9d3c6"), black, fabric("#3d4a4c"), fabric("#b3623a"))
        with at(0, -0.45):
            f.coffee_table(teak, black, "trestle")
    pool(-1.7, -3.1, 3.4, 2.8, pale)
    stepping_stones(pale, 1.5)
    g.clipped(back_bed(4, 0.4), 2.7, 0.26)
    g.grasses(back_bed(6, 1.2) + g.row((2.9, -1.6), (2.8, -4.2), 4), 0.95)
    g.clipped([(-2.0, 0.2), (-2.7, 0.7), (-3.5, 0.1)], 0.7)


def farmhouse():
    white, oak = paint("#ece7dc", 0.5), wood("#a2764a", "#66462a")
    plot("#628439", fence(white, "pickets", 1.35))
    with terrace(stone("#96705c", 0.85, vary=0.25), (0.3, 0.15)):
        g.pergola(4.0, 3.0, white, 0.15)
        g.climber((-2.2, -1.5, 2.55), (0.6, -1.5, 2.6), blossom="#e9a9b4")
        g.climber((-2.0, -1.5, 0.2), (-2.0, -1.5, 2.4), blossom="#e9a9b4")
        dining(oak, white, oak, "wood")
        festoon()
    stepping_stones(stone("#a39a8c", 0.85))
    g.shrubs(back_bed(4) + g.row((-3.9, 0.8), (-2.1, -0.6), 3), 1.05, blossom="#f4f1e9")
    g.shrubs(g.row((2.6, -1.7), (2.6, -4.2), 3) + [(-1.2, -1.7)], 0.7, blossom="#dd93a8")
    g.spikes(g.row((0, -1.7), (-0.1, -4.3), 5), 0.6)


def mediterranean():
    sand, pots, chestnut = stone("#ad9573", 0.9, vary=0.08), clay("#ad6c48"), wood("#6f4a2e")
    plot("#7a8544", garden_wall(plaster("#e6d2b0", 0.08), pots, 1.8, 30, 0))
    g.paving(0, -3.7, WIDTH, 5.0, sand, (0.8, 0.5), 0.5, "#9a8868")
    with terrace(stone("#b07a58", 0.8, vary=0.16), (0.35, 0.35), 0):
        g.pergola(4.0, 3.0, chestnut, 0.16)
        g.climber((-2.2, -1.5, 2.6), (2.2, -1.5, 2.6), blossom="#c93a80")
        g.climber((2.0, -1.5, 0.2), (2.0, -1.5, 2.4), blossom="#c93a80")
        lounge(fabric("#e9dfcb"), chestnut, fabric("#2f6488"), fabric("#d9a04a"))
        with at(0, -0.45):
            f.coffee_table(chestnut, weave("#c9a878"), "drum", (1.0, 0.7))
    pool(-0.9, -3.3, 3.8, 2.2, sand)
    g.clipped(back_bed(3, 0.5), 3.8, 0.2, "#3f5730")
    g.spikes(back_bed(5, 1.3) + g.row((-4.6, -0.7), (-1.9, -0.7), 5), 0.75)
    for x, y, height in ((-1.9, 0.6, 2.2), (2.5, -2.9, 1.7)):
        house_plant(x, y, g.GROUND, "olive", height, pots, 4, 0.3)
    g.spikes([(2.2, -3.9), (2.8, -3.7)], 0.55)


def craftsman():
    cedar, river = wood("#96623a", "#5f3c20"), stone("#8a7f72", 0.85, vary=0.3)
    plot("#587c38", fence(cedar, "boards"))
    with terrace(river, (0.75, 0.5)):
        g.pergola(4.0, 3.0, cedar, 0.2, 0.4)
        dining(cedar, cedar, fabric("#7f8f74"), "wood")
        festoon()
    with at(-0.9, -2.7):
        cylinder(0, 0, 0, 1.7, g.GROUND, stone("#a39680", 1.0, 9, 0, 1.0))
        fire_pit(river)
        for turn in (75, 5, -68):
            with at(0, 0, g.GROUND, turn), at(0, 1.25):
                f.armchair(fabric("#9a4f32"), cedar)
    stepping_stones(river, 1.6)
    g.shrubs(back_bed(3), 1.7, "#8a3f2c")
    g.shrubs(back_bed(5, 1.5) + g.row((2.9, -1.7), (2.8, -4.1), 4), 0.7, blossom="#e6a030")


def fire_pit(stones):
    for level in range(3):
        for i in range(12):
            with at(0, 0, g.GROUND + level * 0.11, i * 30 + level * 15):
                box(0, 0.42, 0, 0.22, 0.15, 0.105, stones, 0.02)
    cylinder(0, 0, 0, 0.36, 0.36, glow("#ff6a1a", 2.5))
    for i in range(7):
        with at(0, 0, 0.36, i * 51):
            tube([(0, 0.27, 0), (0.03, 0.02, 0.26)], 0.035, paint("#2b211b"), smooth=False)


def scandinavian():
    black, larch = wood("#33322f", "#211f1d", vary=0.12, rough=0.7), wood("#b8976b", "#8d6f4a", vary=0.12, rough=0.7)
    plot("#66823f", fence(black, "boards"))
    with terrace(larch, (2.7, 0.14)):
        g.pergola(4.0, 3.0, larch, 0.1, 0, 0.2)
        lounge(fabric("#b9bab4"), larch, fabric("#efebe2"), fabric("#d9b85f"))
        with at(0, -0.45):
            f.coffee_table(larch, larch, "round", (1.0, 0.7))
        festoon()
    g.paving(1.2, -4.0, 1.4, 5.6, larch, (1.4, 0.14))
    with at(-2.9, 0.2):
        lathe(0, 0, 0, [(0.9, 0), (0.9, 0.85), (0.84, 0.85), (0.84, 0)], larch, 28)
        cylinder(0, 0, 0, 0.85, 0.78, water("#3f7f88"))
        for z in (0.2, 0.62):
            cylinder(0, 0, z, 0.908, 0.04, metal("#33302d", 0.5))
    g.grasses(back_bed(6) + g.row((-0.1, -1.7), (-0.2, -4.2), 4)[::2] + g.row((2.5, -1.7), (2.5, -4.2), 4), 0.9, "#a9ab74")
    g.spikes(g.row((-0.1, -1.7), (-0.2, -4.2), 4)[1::2] + g.row((-2.2, -1.6), (-0.9, -1.7), 3), 0.65, "#f3efe2")


def colonial():
    white, brick, pale = paint("#ece7dc", 0.5), stone("#8a5745", 0.85, scale=2, vary=0.35), stone("#a39a8a", 0.8, vary=0.06)
    plot("#557f36", garden_wall(brick, pale, 0.075, 0.23, 0.01))
    with terrace(pale, (0.6, 0.6), 0):
        g.pergola(4.0, 3.0, white, 0.22, 0.35)
        g.climber((-2.2, -1.5, 2.55), (2.2, -1.5, 2.55), blossom="#a894d6")
        lounge(fabric("#e9e4d8"), white, fabric("#23384f"), fabric("#8fa3b8"))
    g.paving(1.2, -4.0, 1.3, 5.6, brick, (0.24, 0.12), 0.5)
    for x in (0.2, 2.25):
        g.clipped(g.row((x, -1.6), (x, -4.6), 5, 0), 0.52)
    g.clipped(back_bed(4, 0.5), 2.2, 0.36)
    g.shrubs(back_bed(5, 1.4), 0.85, blossom="#f4f1e9")
    with at(-2.0, -1.9):
        lathe(0, 0, 0, [(0.85, 0), (0.85, 0.3), (0.9, 0.32), (0.9, 0.38), (0.74, 0.38), (0.74, 0)], pale)
        cylinder(0, 0, 0, 0.75, 0.33, water("#3f7f88"))
        lathe(0, 0, 0.3, round_profile([(0.18, 0), (0.08, 0.2), (0.11, 0.45), (0.08, 0.6), (0.36, 0.72), (0.42, 0.8), (0.08, 0.78), (0.06, 1.0), (0.2, 1.12), (0.01, 1.16)]), pale)


def view():
    g.afternoon(33, -58)
    camera((0.2, -8.6, 1.65), 0, 32, -0.02)


produce("garden", view, (original, modern, farmhouse, mediterranean, craftsman, scandinavian, colonial), exposure=-0.7, white=0.0)

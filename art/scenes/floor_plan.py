"""A small flat from above with its ceiling off, for the floor plan tool."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit import cabinets as c
from kit import furniture as f
from kit.beds import bed, nightstand
from kit.materials import fabric, leather, marble, metal, paint, wood
from kit.plants import house_plant
from kit.rooms import planks
from kit.shapes import at, box, wall
from kit.studio import camera, produce, sky, sun

WIDTH, DEPTH, HEIGHT = 8.4, 6.0, 1.1


def flat():
    white, walnut, black = paint("#f1eee8"), wood("#7b5334", "#4d301b"), metal("#22211f", 0.4)
    box(0, 0, -0.2, 60, 60, 0.1, paint("#7f97a3"), 0)
    planks(WIDTH, DEPTH, wood("#b8936a", "#8f6d48"), 0.2, 2.2)
    door, pane = (lambda x: (x, 0.9, 0, HEIGHT)), (lambda x: (x, 1.6, 0.5, HEIGHT))
    for x, y, turn, length, openings in (
        (-4.3, 0, 0, 8.6, [pane(5.9)]),
        (-4.3, -DEPTH, 0, 8.6, [pane(1.2), door(5.4)]),
        (-4.2, -5.9, 90, 5.8, [pane(0.8)]),
        (4.2, -5.9, 90, 5.8, [pane(3.2)]),
        (0.7, -3.5, 90, 3.4, []),
        (0.6, -3.6, 0, 3.5, [door(0.3)]),
    ):
        with at(x, y, 0, turn):
            wall(length, HEIGHT, 0.2, openings, white)
    with at(-4.1, -0.1):
        c.base_run([("pair", 1.0), ("drawers", 0.9), ("oven", 0.8), ("pair", 1.0), ("pair", 1.0)], paint("#4f6470"), marble(), "flat", "edge", black)
    with at(-1.8, -1.9):
        f.dining_table(walnut, black)
        for x in (-0.45, 0.45):
            for s in (-1, 1):
                with at(x, s * 0.62, 0, 180 if s < 0 else 0):
                    f.chair(black, fabric("#d3cec3"), "shell")
    with at(-2.2, -4.4, 0, 90):
        f.rug(2.6, 3.0, "border", ["#c9c0b0", "#8f8677"])
        f.coffee_table(marble(), black, "round")
        with at(0, 1.3):
            f.sofa(2.4, fabric("#2f6f70"), black, cushions=[(-0.8, 0.46, fabric("#e3b04b"))])
        with at(0, -1.3, 0, 180):
            f.armchair(leather("#8f5630"), black)
    with at(2.45, -0.2):
        bed(fabric("#8b8479"), fabric("#f5f2ec"), fabric("#f0ece4"), fabric("#b3623a"), head=1.0)
        for x in (-1.25, 1.25):
            with at(x, -0.2):
                nightstand(walnut, black)
    with at(3.1, -3.95):
        f.sideboard(1.6, 0.75, 0.42, walnut)
    for x, y in ((3.6, -5.3), (0.1, -3.1)):
        house_plant(x, y, 0, "monstera", 1.1)


def view():
    sky(1.6, "#dfe8f0", "#f6f1e8")
    sun(52, -50, 3.5, soft=4)
    camera((0, -8.6, 14), 0, 50, tilt=-69)


produce("floor-plan", view, (flat,), exposure=-0.2)

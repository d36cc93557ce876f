"""Fitted kitchens and bathrooms. Runs start at x = 0 and go right; their backs stand at y = 0."""
import math

from kit.materials import glossy, metal, paint
from kit.shapes import at, box, cylinder, lathe, mesh, place, round_profile, tube


def handle(kind, x, z, y, material, upright=False):
    """kind: bar, knob, cup, edge or none."""
    if kind == "bar":
        a, b = ((0, -0.075), (0, 0.075)) if upright else ((-0.075, 0), (0.075, 0))
        tube([(x + a[0], y, z + a[1]), (x + a[0], y - 0.03, z + a[1]), (x + b[0], y - 0.03, z + b[1]), (x + b[0], y, z + b[1])], 0.006, material, smooth=False)
    elif kind == "knob":
        cylinder_at(x, y, z, 0.014, 0.028, material)
    elif kind == "cup":
        box(x, y - 0.012, z - 0.012, 0.09, 0.028, 0.028, material, 0.012)
    elif kind == "edge":
        box(x, y - 0.006, z, 0.16, 0.016, 0.008, material, 0.001)


def cylinder_at(x, y, z, radius, length, material):
    with at(x, y, z, tilt=90):
        cylinder(0, 0, 0, radius, length, material)


def front(x, z, width, height, y, material, style, grip, grip_material, upright=False, grip_side=1):
    """One door or drawer front, its lower left corner at x, z. style: flat, shaker or fluted."""
    gap = 0.003
    w, h, cx = width - gap, height - gap, x + width / 2
    if style == "shaker":
        rail = min(0.062, h * 0.28)
        box(cx, y - 0.006, z, w, 0.012, h, material, 0.001)
        for s in (-1, 1):
            box(cx + s * (w - rail) / 2, y - 0.016, z, rail, 0.014, h, material, 0.002)
            box(cx, y - 0.016, z + (h - rail if s > 0 else 0), w - rail * 2, 0.014, rail, material, 0.002)
    elif style == "fluted":
        count = int(w / 0.03)
        for i in range(count):
            box(cx - w / 2 + w * (i + 0.5) / count, y - 0.012, z, w / count - 0.003, 0.02, h, material, 0.008)
    else:
        box(cx, y - 0.01, z, w, 0.02, h, material, 0.002)
    if grip != "none":
        gx = cx + grip_side * (w / 2 - 0.045) if upright else cx
        gz = z + (h - 0.14 if z < 0.9 else 0.12) if upright else z + h - (0.014 if grip == "edge" else min(0.07, h / 2))
        handle(grip, gx, gz, y - 0.02, grip_material, upright)


def base_run(units, doors, top, style="flat", grip="bar", grip_material=None, depth=0.62, height=0.9, plinth=None, overhang=0.025):
    """Base cabinets from a list of (kind, width): door, pair, drawers, oven, dishwasher or gap."""
    x, thick = 0.0, 0.035
    body = height - thick
    total = sum(width for _, width in units)
    box(total / 2, -depth / 2 + 0.04, 0, total, depth - 0.1, 0.1, plinth or paint("#2c2a27"), 0)
    for kind, width in units:
        if kind != "gap":
            box(x + width / 2, -depth / 2 + 0.01, 0.1, width, depth - 0.03, body - 0.1, doors, 0)
        if kind == "door":
            front(x, 0.1, width, body - 0.1, -depth + 0.02, doors, style, grip, grip_material, True)
        elif kind == "pair":
            for i in (0, 1):
                front(x + i * width / 2, 0.1, width / 2, body - 0.1, -depth + 0.02, doors, style, grip, grip_material, True, 1 - 2 * i)
        elif kind == "drawers":
            z = 0.1
            for tall in (0.42, 0.33, 0.25):
                front(x, z, width, (body - 0.1) * tall, -depth + 0.02, doors, style, grip, grip_material)
                z += (body - 0.1) * tall
        elif kind == "oven":
            box(x + width / 2, -depth + 0.008, 0.16, width - 0.01, 0.025, body - 0.17, glossy("#131313", 0.08), 0.003)
            tube([(x + 0.06, -depth - 0.035, body - 0.14), (x + width - 0.06, -depth - 0.035, body - 0.14)], 0.009, metal("#b9b7b2", 0.25), smooth=False)
            for i in range(4):
                cylinder_at(x + width * (0.2 + 0.2 * i), -depth - 0.002, body - 0.05, 0.017, 0.022, metal("#b9b7b2", 0.25))
            box(x + width / 2, -depth / 2, height, width - 0.06, depth - 0.12, 0.008, glossy("#101010", 0.06), 0.002)
        x += width
    box(total / 2, -depth / 2 - overhang / 2, body, total + 0.002, depth + overhang, thick, top, 0.004)


def wall_units(x, z, widths, height, doors, style, grip, grip_material, depth=0.35):
    for n, width in enumerate(widths):
        box(x + width / 2, -depth / 2, z, width, depth, height, doors, 0.001)
        front(x, z, width, height, -depth, doors, style, grip, grip_material, True, 1 if n % 2 == 0 else -1)
        x += width


def tap(x, y, z, material, kind="arc", height=0.36):
    cylinder(x, y, z, 0.024, 0.02, material)
    if kind == "arc":
        tube([(x, y, z), (x, y, z + height * 0.7), (x, y - 0.05, z + height), (x, y - 0.15, z + height), (x, y - 0.2, z + height * 0.72)], 0.012, material)
    else:
        tube([(x, y, z), (x, y, z + height), (x, y - 0.17, z + height), (x, y - 0.17, z + height * 0.85)], 0.012, material, smooth=False)
    tube([(x + 0.02, y, z + 0.07), (x + 0.085, y - 0.02, z + 0.09)], 0.007, material, smooth=False)


def sink(x, y, z, width, depth, material, apron=False):
    """A basin sunk into the worktop; with an apron its front shows."""
    if apron:
        box(x, y - 0.07, z - 0.22, width, depth + 0.12, 0.225, material, 0.02)
    box(x, y, z + 0.001, width - 0.04, depth - 0.02, 0.005, glossy("#8f8f8c", 0.3), 0)
    for s in (-1, 1):
        box(x + s * (width / 2 - 0.012), y, z, 0.024, depth + 0.02, 0.01, material, 0.004)
        box(x, y + s * depth / 2, z, width, 0.024, 0.01, material, 0.004)


def hood(x, z, width, material, top, kind="chimney"):
    """kind: chimney, plaster (a sloping box) or slim."""
    if kind == "slim":
        box(x, -0.17, z, width, 0.34, 0.06, material)
        return
    low, high = (0.5, 0.28) if kind == "chimney" else (0.5, 0.36)
    lift = 0.3 if kind == "chimney" else top - z
    w = 0.3 if kind == "chimney" else width * 0.66
    p = [(-width / 2, 0, 0.06), (width / 2, 0, 0.06), (width / 2, -low, 0.06), (-width / 2, -low, 0.06), (-w / 2, 0, lift), (w / 2, 0, lift), (w / 2, -high, lift), (-w / 2, -high, lift)]
    with at(x, 0, z):
        box(0, -low / 2, 0, width, low, 0.06, material)
        place(mesh("hood", p, [(0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)]), material, 0.002)
        if kind == "chimney":
            box(0, -high / 2, lift, w, high, top - z - lift, material)


def bar_shelf(x, z, width, board, bracket, depth=0.24):
    box(x, -depth / 2, z, width, depth, 0.035, board, 0.003)
    for s in (-1, 1):
        tube([(x + s * (width / 2 - 0.12), -0.005, z - 0.16), (x + s * (width / 2 - 0.12), -0.01, z - 0.006), (x + s * (width / 2 - 0.12), -depth + 0.03, z - 0.006)], 0.007, bracket, smooth=False)


def crockery(x, z, width, colours, y=-0.13, seed=0):
    """Plates, bowls and jars along a shelf."""
    left, n = x, seed
    while left < x + width - 0.05:
        material = glossy(colours[n % len(colours)], 0.25)
        if n % 4 == 0:
            for i in range(5):
                lathe(left + 0.09, y, z + i * 0.013, [(0.001, 0), (0.05, 0), (0.088, 0.014), (0.084, 0.017), (0.05, 0.006), (0.001, 0.006)], material)
            left += 0.22
        elif n % 4 == 2:
            for i in range(3):
                lathe(left + 0.065, y, z + i * 0.028, round_profile([(0.001, 0), (0.03, 0), (0.058, 0.035), (0.064, 0.06), (0.06, 0.06), (0.03, 0.012), (0.001, 0.01)]), material)
            left += 0.17
        else:
            lathe(left + 0.045, y, z, round_profile([(0.001, 0), (0.04, 0.002), (0.044, 0.05), (0.042, 0.12), (0.026, 0.14), (0.028, 0.155), (0.001, 0.16)]), material)
            left += 0.12
        n += 1


def fruit(x, y, z, bowl, colours=("#d98a2b", "#c9a227", "#8fa53a")):
    lathe(x, y, z, round_profile([(0.001, 0), (0.07, 0), (0.15, 0.05), (0.18, 0.09), (0.172, 0.09), (0.1, 0.03), (0.001, 0.018)]), bowl)
    for i in range(9):
        a, r = i * 2.4, 0.085 if i < 6 else 0.03
        size = 0.038
        lathe(x + math.cos(a) * r, y + math.sin(a) * r, z + (0.035 if i < 6 else 0.085), [(max(0.001, size * math.sin(math.pi * k / 12)), size * (1 - math.cos(math.pi * k / 12))) for k in range(13)], glossy(colours[i % len(colours)], 0.4), 20)


def stool(seat, leg, kind="round", height=0.66):
    """kind: round, back or metal."""
    from kit.shapes import soft_box

    if kind == "back":
        soft_box(0, 0, height - 0.04, 0.42, 0.4, 0.08, seat, 0.035, 0.1)
        tube([(-0.2, 0.02, height + 0.2), (-0.17, -0.18, height + 0.24), (0, -0.24, height + 0.25), (0.17, -0.18, height + 0.24), (0.2, 0.02, height + 0.2)], 0.03, seat)
        for x in (-0.17, 0.17):
            tube([(x, -0.17, height), (x, -0.18, height + 0.24)], 0.011, leg, smooth=False)
    else:
        cylinder(0, 0, height - 0.035, 0.18, 0.045, seat, bevel=0.015)
    for i in range(4):
        a = math.pi / 4 + i * math.pi / 2
        tube([(math.cos(a) * 0.24, math.sin(a) * 0.24, 0), (math.cos(a) * 0.15, math.sin(a) * 0.15, height - 0.03)], 0.013, leg, smooth=False)
    tube([(math.cos(i * math.pi / 12) * 0.205, math.sin(i * math.pi / 12) * 0.205, 0.24) for i in range(25)], 0.008, leg, smooth=False)

"""Furniture and things, each around its own origin on the floor, its front towards -y."""
import math
import random

from kit.art import rug_pattern
from kit.materials import Surface, fabric, glossy, glow, metal, paint, picture
from kit.shapes import at, box, curtain, cylinder, draped, lathe, mesh, pillow, place, round_profile, slabs, soft_box, tube


def legs(width, depth, height, thick, material, kind="square", splay=0.0):
    for x in (-1, 1):
        for y in (-1, 1):
            px, py = x * (width / 2 - thick), y * (depth / 2 - thick)
            if kind == "square":
                box(px, py, 0, thick, thick, height, material)
            else:
                tube([(px + x * splay, py + y * splay, 0), (px, py, height)], thick / 2, material, smooth=False)


def sofa(width, cloth, leg, arm="box", seats=3, low=0.0, depth=0.95, cushions=(), throw=None, plinth=False):
    """arm: box, round, slim or none."""
    foot = 0.05 if plinth else 0.15 - low
    side = {"box": 0.2, "round": 0.22, "slim": 0.11, "none": 0.0}[arm]
    inner = width - side * 2
    if plinth:
        box(0, 0, 0, width - 0.12, depth - 0.14, foot + 0.02, leg)
    else:
        legs(width - 0.12, depth - 0.1, foot + 0.02, 0.045, leg, "round", 0.02)
    soft_box(0, 0, foot, width - side * 0.4, depth, 0.2, cloth, 0.03, 0.0, 0.002)
    soft_box(0, depth / 2 - 0.12, foot + 0.14, width - side * 0.6, 0.22, 0.52, cloth, 0.08, 0.03)
    if side:
        for s in (-1, 1):
            soft_box(s * (width - side) / 2, -0.01, foot + 0.1, side, depth, 0.40 if arm != "slim" else 0.36, cloth, 0.1 if arm == "round" else 0.045, 0.02, seed=s)
    for i in range(seats):
        x = -inner / 2 + inner * (i + 0.5) / seats
        soft_box(x, -0.09, foot + 0.17, inner / seats - 0.008, depth - 0.22, 0.17, cloth, 0.05, 0.16, 0.005, i)
        with at(x, depth / 2 - 0.27, foot + 0.31, tilt=-11):
            soft_box(0, 0, 0, inner / seats - 0.015, 0.2, 0.40, cloth, 0.07, 0.22, 0.009, i + 9)
    for n, (x, size, material) in enumerate(cushions):
        pillow(x, depth / 2 - 0.44 - 0.03 * (n % 2), foot + 0.335, size, size * 0.92, 0.17, material, turn=(-9, 6, 11, -5)[n % 4], lean=24, seed=n)
    if throw:
        with at(-inner * 0.36, 0, 0, 0):
            top = foot + 0.365
            draped([(-depth / 2 - 0.03, foot + 0.06), (-depth / 2 - 0.025, top - 0.05), (-depth / 2 + 0.05, top + 0.012), (0, top + 0.02), (depth / 2 - 0.42, top + 0.03)], inner * 0.2, throw)


def armchair(cloth, frame, kind="wood"):
    """kind: wood (open frame), tub (round back) or block."""
    if kind == "wood":
        for x in (-0.34, 0.34):
            tube([(x, -0.36, 0), (x, -0.32, 0.55)], 0.018, frame, smooth=False)
            tube([(x, 0.40, 0), (x, 0.27, 0.55)], 0.018, frame, smooth=False)
            tube([(x, -0.38, 0.53), (x, 0.0, 0.575), (x, 0.32, 0.54)], 0.022, frame)
            tube([(x, -0.33, 0.28), (x, 0.34, 0.22)], 0.016, frame, smooth=False)
        with at(0, -0.02, 0.28, tilt=-6):
            soft_box(0, 0, 0, 0.63, 0.64, 0.14, cloth, 0.05, 0.18)
        with at(0, 0.27, 0.38, tilt=-17):
            soft_box(0, 0, 0, 0.62, 0.14, 0.52, cloth, 0.06, 0.2, seed=3)
    elif kind == "tub":
        cylinder(0, 0, 0, 0.3, 0.09, frame)
        soft_box(0, -0.04, 0.09, 0.66, 0.66, 0.33, cloth, 0.12, 0.14)
        for i in range(13):
            a = math.radians(-15 + i * 17.5)
            with at(math.cos(a) * 0.36, math.sin(a) * 0.34, 0.09, math.degrees(a) - 90):
                soft_box(0, 0, 0, 0.15, 0.13, 0.50 + 0.15 * max(0, math.sin(a)), cloth, 0.06, 0.1, 0.002, i)
    else:
        sofa(0.88, cloth, frame, "box", 1)


def coffee_table(top, leg, kind="slab", size=(1.2, 0.65)):
    """kind: slab, round, drum, trestle or pair."""
    w, d = size
    if kind == "slab":
        box(0, 0, 0.33, w, d, 0.04, top)
        box(0, 0, 0.13, w * 0.86, d * 0.82, 0.02, top)
        legs(w - 0.06, d - 0.06, 0.33, 0.045, leg)
    elif kind == "round":
        cylinder(0, 0, 0.36, w * 0.42, 0.035, top)
        for i in range(3):
            a = i * 2.094 + 0.5
            tube([(math.cos(a) * w * 0.35, math.sin(a) * w * 0.35, 0), (math.cos(a) * w * 0.22, math.sin(a) * w * 0.22, 0.36)], 0.017, leg, smooth=False)
    elif kind == "drum":
        cylinder(0, 0, 0, w * 0.40, 0.34, leg, bevel=0.02)
        cylinder(0, 0, 0.34, w * 0.41, 0.03, top)
    elif kind == "trestle":
        slabs([(0, (i - 2) * d / 5, 0.36, w, d / 5 - 0.004, 0.05, 0) for i in range(5)], top, 0.004)
        for x in (-1, 1):
            tube([(x * w * 0.38, -d * 0.42, 0.34), (x * w * 0.38, -d * 0.42, 0.012), (x * w * 0.38, d * 0.42, 0.012), (x * w * 0.38, d * 0.42, 0.34)], 0.014, leg, smooth=False)
    else:
        cylinder(-0.2, 0, 0.0, 0.34, 0.36, top, bevel=0.015)
        cylinder(0.36, -0.12, 0.0, 0.24, 0.27, leg, bevel=0.015)


def side_table(top, leg, height=0.5, radius=0.22):
    cylinder(0, 0, height - 0.025, radius, 0.025, top)
    cylinder(0, 0, 0.02, 0.014, height - 0.04, leg)
    cylinder(0, 0, 0, radius * 0.62, 0.018, leg)


def rug(width, depth, kind, colours, fringe=False):
    cloth = picture(rug_pattern(kind, colours, width / depth), 1.0)
    box(0, 0, 0.001, width, depth, 0.014, cloth, 0.006)
    if fringe:
        rng = random.Random(2)
        thread = fabric(colours[0])
        slabs([(s * (width / 2 + 0.03), -depth / 2 + depth * i / 90, 0.006, 0.07, 0.007, 0.006, rng.uniform(-9, 9)) for i in range(91) for s in (-1, 1)], thread, 0)


def frame(x, z, width, height, art, material, mat=0.0, depth=0.03):
    """A picture on the wall at y = 0; `mat` is the width of the white border around the art."""
    edge = 0.022
    with at(x, -depth / 2, z - height / 2):
        for s in (-1, 1):
            box(s * (width / 2 - edge / 2), 0, 0, edge, depth, height, material, 0.003)
        box(0, 0, 0, width - edge * 2, depth, edge, material, 0.003)
        box(0, 0, height - edge, width - edge * 2, depth, edge, material, 0.003)
        box(0, 0.008, edge, width - edge * 2, 0.004, height - edge * 2, paint("#f7f4ee"), 0)
        w, h = width / 2 - edge - mat, height / 2 - edge - mat
        with at(0, 0.004, height / 2):
            place(mesh("art", [(-w, 0, -h), (w, 0, -h), (w, 0, h), (-w, 0, h)], [(0, 1, 2, 3)], [(0, 0), (1, 0), (1, 1), (0, 1)]), picture_flat(art))


def picture_flat(image):
    s = Surface("art", Roughness=0.6, Specular=0.25)
    s.set(s.shader, {"Base Color": s.node("TexImage", {"Vector": s.node("TexCoord").outputs["UV"]}, image=image).outputs[0]})
    return s.material


def shade_lamp(height, shade="#f1e4cc", stem=None, width=0.2, kind="drum", power=2.2):
    """A lamp with a cloth shade on a stem (`None` hangs nothing below it)."""
    cloth = glow(shade, power * 0.45)
    cloth.node_tree.nodes["Principled BSDF"].inputs["Emission"].default_value = (1.0, 0.72, 0.42, 1)
    top = width * (0.82 if kind == "drum" else 0.5)
    lathe(0, 0, height - width * 1.3, [(width, 0), (top, width * 1.3), (top - 0.004, width * 1.3), (width - 0.004, 0)], cloth)
    if stem:
        cylinder(0, 0, 0.02, 0.012, height - width * 0.6, stem)
        cylinder(0, 0, 0, width * 0.72, 0.022, stem)


def table_lamp(body, shade="#f3e7d2", height=0.5, kind="drum", power=2.6):
    lathe(0, 0, 0, round_profile([(0.001, 0), (0.055, 0), (0.085, height * 0.17), (0.05, height * 0.38), (0.018, height * 0.5), (0.012, height * 0.6)]), body)
    shade_lamp(height, shade, None, height * 0.3, kind, power)


def arc_lamp(material, reach=1.1, height=2.0):
    cylinder(0, 0, 0, 0.17, 0.05, material)
    tube([(0, 0, 0.04), (0, 0, height * 0.6), (-reach * 0.25, 0, height * 0.93), (-reach * 0.65, 0, height * 0.98), (-reach, 0, height * 0.8)], 0.012, material)
    with at(-reach, 0, height * 0.8 - 0.17):
        lathe(0, 0, 0, round_profile([(0.19, 0), (0.17, 0.09), (0.09, 0.16), (0.02, 0.18)]), material)
        lathe(0, 0, 0.05, round_profile([(0.001, 0), (0.05, 0.02), (0.055, 0.06), (0.02, 0.1)]), glow("#ffd9a0", 12))


def tripod_lamp(wood_material, shade="#f4ead8", height=1.55):
    for i in range(3):
        a = i * 2.094 + 0.4
        tube([(math.cos(a) * 0.29, math.sin(a) * 0.29, 0), (0, 0, height - 0.3)], 0.014, wood_material, smooth=False)
    shade_lamp(height, shade, None, 0.23)


def pendant(kind, material, ceiling, size=0.22, warm=10):
    """Hangs from `ceiling` with its foot at the origin: dome, globe, paper, basket, cage or ring."""
    bulb_glow = glow("#ffd6a0", warm)
    cord = metal("#1c1a18", 0.5)
    top = {"dome": size * 0.9, "globe": size * 2, "paper": size * 1.7, "basket": size * 1.5, "cage": size * 1.5, "ring": 0.35}[kind]
    cylinder(0, 0, top - 0.01, 0.004, ceiling - top, cord)
    if kind == "dome":
        lathe(0, 0, 0, round_profile([(size, 0), (size * 0.93, size * 0.4), (size * 0.55, size * 0.78), (0.03, size * 0.9)]), material)
        lathe(0, 0, size * 0.2, round_profile([(0.001, 0), (0.04, 0.015), (0.045, 0.05), (0.015, 0.08)]), bulb_glow)
    elif kind in ("globe", "paper"):
        squash = 1.0 if kind == "globe" else 0.85
        soft = glow("#ffe6c0", 0.55 if kind == "paper" else 1.1)
        lathe(0, 0, 0, [(max(0.001, size * math.sin(math.pi * i / 28)) * (1.012 if kind == "paper" and i % 2 else 1), size * squash * (1 - math.cos(math.pi * i / 28))) for i in range(29)], soft)
    elif kind == "basket":
        for i in range(15):
            t = i / 14
            r = size * (1.15 * math.sin(0.5 + t * 2.35) ** 0.8)
            lathe(0, 0, size * 1.5 * t, [(r + 0.007 * math.cos(a), 0.007 * math.sin(a)) for a in (0, 1.57, 3.14, 4.71, 6.28)], material, 40)
        for i in range(28):
            a = i * 2 * math.pi / 28
            tube([(math.cos(a) * size * 1.15 * math.sin(0.5 + t * 2.35) ** 0.8, math.sin(a) * size * 1.15 * math.sin(0.5 + t * 2.35) ** 0.8, size * 1.5 * t) for t in (0, 0.25, 0.5, 0.75, 1)], 0.004, material)
        lathe(0, 0, size * 0.5, round_profile([(0.001, 0), (0.05, 0.02), (0.05, 0.07), (0.015, 0.1)]), bulb_glow)
    elif kind == "cage":
        for i in range(8):
            a = i * math.pi / 4
            tube([(math.cos(a) * size * 0.4, math.sin(a) * size * 0.4, 0), (math.cos(a) * size, math.sin(a) * size, size * 0.6), (math.cos(a) * 0.04, math.sin(a) * 0.04, size * 1.5)], 0.005, material, smooth=False)
        lathe(0, 0, size * 0.5, round_profile([(0.001, 0), (0.05, 0.02), (0.05, 0.08), (0.015, 0.12)]), bulb_glow)
    else:
        tube([(math.cos(i * math.pi / 16) * size * 2.2, math.sin(i * math.pi / 16) * size * 2.2, 0.1) for i in range(33)], 0.014, material, smooth=False)
        for i in range(10):
            a = i * math.pi / 5
            cylinder(math.cos(a) * size * 2.2, math.sin(a) * size * 2.2, 0.1, 0.011, 0.1, glossy("#f6f0e4"))
            cylinder(math.cos(a) * size * 2.2, math.sin(a) * size * 2.2, 0.2, 0.013, 0.045, bulb_glow, 0.003)
        for a in (0, 2.09, 4.19):
            tube([(math.cos(a) * size * 2.2, math.sin(a) * size * 2.2, 0.1), (0, 0, 0.36)], 0.003, cord, smooth=False)


def books(x, y, z, width, height=0.24, depth=0.17, colours=("#8c3f2e", "#24485a", "#d9c7a2", "#4c5b44", "#c98b43", "#efe9dd"), seed=0, lying=False):
    rng = random.Random(seed)
    jackets = [paint(c, 0.55) for c in colours]
    if lying:
        top = z
        for i in range(int(width)):
            thick = rng.uniform(0.018, 0.036)
            with at(x, y, top, rng.uniform(-9, 9)):
                box(0, 0, 0, 0.26 - i * 0.012, 0.19 - i * 0.01, thick, rng.choice(jackets), 0.002)
            top += thick
        return top
    edge = x
    while edge < x + width:
        thick, tall = rng.uniform(0.016, 0.042), height * rng.uniform(0.72, 1)
        box(edge + thick / 2, y, z, thick - 0.001, depth * rng.uniform(0.8, 1), tall, rng.choice(jackets), 0.0015)
        edge += thick
    return edge


VASES = {
    "bottle": [(0.001, 0), (0.06, 0), (0.085, 0.07), (0.08, 0.14), (0.03, 0.21), (0.022, 0.29), (0.028, 0.30)],
    "round": [(0.001, 0), (0.05, 0), (0.115, 0.08), (0.10, 0.16), (0.045, 0.205), (0.05, 0.22)],
    "tall": [(0.001, 0), (0.07, 0), (0.09, 0.15), (0.075, 0.34), (0.05, 0.42), (0.06, 0.45)],
    "bowl": [(0.001, 0), (0.05, 0), (0.06, 0.012), (0.13, 0.06), (0.15, 0.09), (0.143, 0.09), (0.1, 0.045), (0.001, 0.025)],
    "jar": [(0.001, 0), (0.055, 0), (0.06, 0.02), (0.06, 0.13), (0.045, 0.15), (0.045, 0.165), (0.001, 0.17)],
}


def vase(x, y, z, kind, material, scale=1.0):
    lathe(x, y, z, [(r * scale, h * scale) for r, h in round_profile(VASES[kind], 5)], material)


def shelf(width, height, depth, material, levels=5, seed=0, back=None, metal_frame=None, colours=None, clay_tones=("#d9cdbc", "#7c5a45", "#39403d")):
    """An open bookcase, filled."""
    rng = random.Random(seed)
    thick = 0.028
    if metal_frame:
        legs(width, depth, height, 0.025, metal_frame)
    else:
        for s in (-1, 1):
            box(s * (width - thick) / 2, 0, 0, thick, depth, height, material)
    if back:
        box(0, depth / 2 - 0.006, 0, width - thick, 0.012, height, back, 0)
    gap = (height - thick) / levels
    pots = [glossy(c, 0.5) for c in clay_tones]
    for level in range(levels + 1):
        z = level * gap
        box(0, 0, z, width - 0.01, depth - 0.01, thick, material)
        if level == levels:
            break
        z += thick
        left = -width / 2 + 0.06
        while left < width / 2 - 0.2:
            pick = rng.random()
            if pick < 0.55:
                left = books(left, 0, z, rng.uniform(0.12, 0.3), min(0.27, gap * 0.8), depth * 0.62, seed=rng.randint(0, 99), **({"colours": colours} if colours else {})) + rng.uniform(0.02, 0.08)
            elif pick < 0.8:
                vase(left + 0.1, 0, z, rng.choice(("bottle", "round", "jar")), rng.choice(pots), min(1.0, gap * 2.4))
                left += 0.25
            else:
                books(left + 0.13, 0, z, 3, seed=rng.randint(0, 99), lying=True, **({"colours": colours} if colours else {}))
                left += 0.32


def sideboard(width, height, depth, body, front=None, leg=None, doors=4, knob=None, lift=0.16):
    box(0, 0, lift, width, depth, height - lift, body, 0.006)
    for i in range(doors):
        w = (width - 0.05) / doors
        x = -width / 2 + 0.025 + w * (i + 0.5)
        box(x, -depth / 2 - 0.006, lift + 0.03, w - 0.008, 0.018, height - lift - 0.06, front or body, 0.003)
        if knob:
            cylinder_handle(x + (w / 2 - 0.05) * (1 if i % 2 == 0 else -1), -depth / 2 - 0.03, (height + lift) / 2, knob)
    if leg and lift:
        legs(width - 0.1, depth - 0.06, lift, 0.035, leg, "round", 0.02)


def cylinder_handle(x, y, z, material, length=0.11):
    tube([(x, y, z - length / 2), (x, y, z + length / 2)], 0.006, material, smooth=False)


def window(width, height, material, columns=2, rows=1, thick=0.05, depth=0.07):
    """Frame and bars of a window in the plane y = 0, its foot at the origin."""
    for i in range(columns + 1):
        t = thick if i in (0, columns) else thick * 0.55
        box(-width / 2 + width * i / columns + (t / 2 if i == 0 else -t / 2 if i == columns else 0), 0, 0, t, depth, height, material)
    for j in range(rows + 1):
        t = thick if j in (0, rows) else thick * 0.5
        box(0, 0, height * j / rows - (0 if j == 0 else t if j == rows else t / 2), width, depth * 0.94, t, material)


def curtains(width, height, cloth, rod, spread=0.42, foot=0.01, seed=0):
    """A pair of curtains on a rod, drawn aside."""
    for s in (-1, 1):
        curtain(s * (width / 2 + 0.08), 0, foot, spread, height - foot, cloth, 5, 0.045, seed + s)
    tube([(-width / 2 - 0.4, 0, height + 0.02), (width / 2 + 0.4, 0, height + 0.02)], 0.012, rod, smooth=False)
    for s in (-1, 1):
        cylinder(s * (width / 2 + 0.4), 0, height - 0.005, 0.022, 0.05, rod)


def chair(frame_material, seat, kind="wood"):
    """A dining chair: wood, shell, metal or round."""
    if kind == "metal":
        for x in (-0.19, 0.19):
            tube([(x, -0.2, 0), (x, -0.18, 0.45), (x, 0.18, 0.45), (x * 0.95, 0.24, 0.86)], 0.011, frame_material, smooth=False)
            tube([(x, 0.22, 0), (x, 0.18, 0.45)], 0.011, frame_material, smooth=False)
        box(0, 0, 0.45, 0.41, 0.4, 0.022, seat, 0.01)
        box(0, 0.235, 0.70, 0.38, 0.018, 0.16, seat, 0.008)
        return
    for x in (-1, 1):
        tube([(x * 0.23, -0.23, 0), (x * 0.185, -0.18, 0.44)], 0.015, frame_material, smooth=False)
        tube([(x * 0.22, 0.25, 0), (x * 0.185, 0.18, 0.44)], 0.015, frame_material, smooth=False)
    if kind == "shell":
        soft_box(0, -0.01, 0.43, 0.46, 0.45, 0.07, seat, 0.034, 0.1, 0.002)
        with at(0, 0.2, 0.47, tilt=-12):
            soft_box(0, 0, 0, 0.46, 0.06, 0.38, seat, 0.029, 0.1, 0.002)
        return
    soft_box(0, 0, 0.43, 0.45, 0.43, 0.05, seat, 0.024, 0.1, 0.001)
    bow = [(-0.25, -0.06, 0.68), (-0.235, 0.14, 0.72), (0, 0.25, 0.76), (0.235, 0.14, 0.72), (0.25, -0.06, 0.68)]
    if kind == "round":
        tube(bow, 0.017, frame_material)
        for x, y in ((-0.185, 0.18), (0, 0.2), (0.185, 0.18)):
            tube([(x, y, 0.44), (x * 1.1, y + 0.02, 0.74)], 0.012, frame_material, smooth=False)
    else:
        for x in (-0.185, 0.185):
            tube([(x, 0.18, 0.44), (x * 1.02, 0.24, 0.88)], 0.014, frame_material, smooth=False)
        for z in (0.6, 0.72, 0.84):
            tube([(-0.185, 0.2 + (z - 0.44) * 0.1, z), (0, 0.235 + (z - 0.44) * 0.1, z), (0.185, 0.2 + (z - 0.44) * 0.1, z)], 0.014, frame_material)


def dining_table(top, leg, kind="legs", size=(1.9, 0.95)):
    """kind: legs, round or trestle."""
    w, d = size
    if kind == "round":
        cylinder(0, 0, 0.72, d * 0.62, 0.032, top)
        lathe(0, 0, 0, round_profile([(0.001, 0), (0.32, 0), (0.27, 0.05), (0.07, 0.22), (0.06, 0.5), (0.2, 0.72)]), leg)
        return
    slabs([(0, (i - 2) * d / 5, 0.735, w, d / 5 - 0.0015, 0.04, 0) for i in range(5)], top, 0.002)
    if kind == "legs":
        legs(w - 0.08, d - 0.08, 0.715, 0.06, leg)
        for s in (-1, 1):
            box(0, s * (d / 2 - 0.1), 0.64, w - 0.22, 0.02, 0.075, leg)
    else:
        for x in (-1, 1):
            tube([(x * w * 0.36, -d * 0.36, 0.71), (x * w * 0.4, -d * 0.42, 0.015), (x * w * 0.4, d * 0.42, 0.015), (x * w * 0.36, d * 0.36, 0.71)], 0.022, leg, smooth=False)

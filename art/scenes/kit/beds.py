"""Beds, made up."""
import math

from mathutils import Vector, noise

from kit.shapes import box, cylinder, grid_mesh, mesh, pillow, place, soft_box, tube


def cover(width, start, end, top, drop, material, foot_drop=None, thick=0.035, seed=0, puff=0.02):
    """Bedclothes lying over a mattress from y = start to end, hanging over both sides and, if given, the foot."""
    round_off = 0.05
    rows = []
    foot = foot_drop or 0
    for j in range(64):
        t = start - foot + (end - start + foot) * j / 63
        down_y = max(0, start - t)
        row = []
        for i in range(89):
            s = (i / 88 - 0.5) * (width + 2 * drop)
            down_x = max(0, abs(s) - width / 2)
            x, y = max(-width / 2, min(width / 2, s)), max(start, t)
            fall = max(down_x, down_y)
            bend = 1 - math.exp(-fall / round_off)
            ripple = math.sin((t if down_x > down_y else s) * 17 + seed) * 0.018 * min(1, fall * 4)
            soft = noise.noise(Vector((s * 3.1, t * 3.1, 3))) + 0.5 * noise.noise(Vector((s * 8, t * 8, 3)))
            x += math.copysign((0.03 + ripple) * bend, s) if down_x else 0
            y -= (0.03 + ripple) * bend if down_y else 0
            row.append((x, y, top + thick + soft * puff - max(0, fall - round_off * 0.4 * bend)))
        rows.append(row)
    data = grid_mesh("cover", rows, (width, end - start))
    item = place(data, material)
    body = item.modifiers.new("thick", "SOLIDIFY")
    body.thickness, body.offset = thick, -1
    return item


def headboard(kind, width, height, material, second=None):
    """kind: padded, channels, slats, panel, iron, arch or cane; stands at y = 0."""
    if kind == "padded":
        soft_box(0, 0, 0.1, width, 0.11, height - 0.1, material, 0.045, 0.02, 0.002)
    elif kind == "channels":
        count = round(width / 0.16)
        for i in range(count):
            soft_box(-width / 2 + width * (i + 0.5) / count, 0, 0.1, width / count + 0.004, 0.12, height - 0.1, material, 0.055, 0.02, 0.001, i)
    elif kind == "slats":
        for i in range(int(width / 0.05)):
            box(-width / 2 + 0.025 + i * 0.05, 0, 0, 0.032, 0.035, height, material)
    elif kind == "panel":
        box(0, 0, 0, width, 0.05, height, material, 0.01)
        box(0, -0.01, height, width + 0.06, 0.09, 0.045, material, 0.01)
        for i in range(3):
            box(-width / 3 + i * width / 3, -0.033, 0.55, width / 3 - 0.13, 0.016, height - 0.68, material, 0.006)
    elif kind == "iron":
        for s in (-1, 1):
            tube([(s * width / 2, 0, 0), (s * width / 2, 0, height)], 0.02, material, smooth=False)
        for z in (height, height - 0.18, 0.45):
            tube([(-width / 2, 0, z), (width / 2, 0, z)], 0.013, material, smooth=False)
        for i in range(1, 9):
            x = -width / 2 + width * i / 9
            tube([(x, 0, 0.45), (x, 0, height - 0.18)], 0.009, material, smooth=False)
    else:
        arch = [(-width / 2 * math.cos(math.pi * i / 40), 0, height * 0.55 + height * 0.45 * math.sin(math.pi * i / 40)) for i in range(41)]
        outline = [(-width / 2, 0, 0), *arch, (width / 2, 0, 0)]
        points = [(0, 0, height * 0.4), *outline]
        data = mesh("arch", points, [(0, i, i + 1) for i in range(1, len(points) - 1)], [(points[k][0], points[k][2]) for i in range(1, len(points) - 1) for k in (0, i, i + 1)])
        item = place(data, second or material)
        item.modifiers.new("thick", "SOLIDIFY").thickness = 0.05
        tube(outline, 0.026, material, smooth=False)


def bed(frame, sheet, duvet, blanket=None, kind="padded", head=1.15, second=None, cushions=(), width=1.65, low=False, folded=None):
    """A made bed with its head at y = 0, lying towards -y. Cushions are (x, size, material)."""
    length, base = 2.05, 0.12 if low else 0.2
    headboard(kind, width + 0.12, head, frame, second)
    if kind in ("padded", "channels"):
        soft_box(0, -length / 2 - 0.08, 0.07, width + 0.1, length + 0.1, base + 0.08, frame, 0.04, 0, 0.001)
    else:
        box(0, -length / 2 - 0.08, base - 0.05, width + 0.1, length + 0.06, 0.13, frame, 0.01)
        for x in (-1, 1):
            cylinder(x * width * 0.45, -length + 0.02, 0, 0.025, base, frame)
    top = base + 0.32
    soft_box(0, -length / 2 - 0.08, base + 0.06, width, length, top - base - 0.06, sheet, 0.06, 0.01, 0.002)
    cover(width, -length - 0.07, -0.78, top, 0.27, duvet, 0.24, seed=3)
    cover(width, -0.95, -0.66, top + 0.03, 0.2, folded or sheet, seed=5, puff=0.01)
    if blanket:
        cover(width + 0.05, -length + 0.02, -1.42, top + 0.035, 0.36, blanket, thick=0.02, seed=3)
    for x in (-0.4, 0.4):
        pillow(x, -0.2, top + 0.0, 0.72, 0.5, 0.2, sheet, x * 6, 24, int(x * 10) + 6)
        pillow(x * 0.98, -0.37, top + 0.01, 0.66, 0.44, 0.19, duvet, -x * 7, 32, int(x * 10) + 16)
    for n, (x, size, material) in enumerate(cushions):
        pillow(x, -0.53 - 0.05 * (n % 2), top + 0.02, size, size * (0.6 if size > 0.6 else 0.95), 0.15, material, (-5, 8, 3)[n % 3], 36, n + 30)


def bench(width, seat, leg, height=0.46):
    soft_box(0, 0, height - 0.1, width, 0.42, 0.11, seat, 0.05, 0.1)
    for x in (-1, 1):
        for y in (-1, 1):
            tube([(x * (width / 2 - 0.06), y * 0.16, 0), (x * (width / 2 - 0.09), y * 0.14, height - 0.09)], 0.015, leg, smooth=False)


def nightstand(body, leg, kind="drawers", knob=None):
    """kind: drawers, round or open."""
    if kind == "round":
        cylinder(0, 0, 0.0, 0.22, 0.52, body, bevel=0.012)
    elif kind == "open":
        box(0, 0, 0.5, 0.5, 0.4, 0.03, body)
        box(0, 0, 0.2, 0.46, 0.38, 0.02, body)
        for x in (-0.23, 0.23):
            for y in (-0.18, 0.18):
                tube([(x, y, 0), (x, y, 0.5)], 0.012, leg, smooth=False)
    else:
        box(0, 0, 0.14, 0.52, 0.42, 0.4, body, 0.006)
        for z in (0.16, 0.35):
            box(0, -0.216, z, 0.48, 0.016, 0.175, body, 0.004)
            if knob:
                cylinder(0, -0.24, z + 0.08, 0.013, 0.018, knob)
        for x in (-0.22, 0.22):
            for y in (-0.17, 0.17):
                cylinder(x, y, 0, 0.016, 0.15, leg)

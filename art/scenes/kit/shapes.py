"""Meshes: every piece of furniture is built from these few shapes.

Lengths are metres. `at(...)` places whatever is made inside it, so a piece is written around its own origin.
Every shape carries a texture map in metres with u along its longest side: wood grain follows the piece.
"""
import math
from contextlib import contextmanager

import bpy
import numpy as np
from mathutils import Euler, Matrix, Vector, noise

_placement = [Matrix.Identity(4)]


@contextmanager
def at(x=0, y=0, z=0, turn=0, tilt=0, roll=0, scale=1):
    """Place the shapes made inside; angles in degrees: turn about z, tilt about x, roll about y."""
    local = Matrix.Translation((x, y, z)) @ Euler(
        (math.radians(tilt), math.radians(roll), math.radians(turn)), "XYZ"
    ).to_matrix().to_4x4() @ Matrix.Scale(scale, 4)
    _placement.append(_placement[-1] @ local)
    try:
        yield
    finally:
        _placement.pop()


def place(mesh, material=None, bevel=0, smooth=True, segments=3):
    """Put a mesh into the scene at the current placement."""
    if material and not mesh.materials:
        mesh.materials.append(material)
    if smooth and not mesh.use_auto_smooth:
        mesh.polygons.foreach_set("use_smooth", [True] * len(mesh.polygons))
        mesh.use_auto_smooth = True
        mesh.auto_smooth_angle = math.radians(40)
    item = bpy.data.objects.new(mesh.name, mesh)
    item.matrix_world = _placement[-1]
    bpy.context.scene.collection.objects.link(item)
    if bevel:
        edge = item.modifiers.new("bevel", "BEVEL")
        edge.width, edge.segments, edge.limit_method = bevel, segments, "ANGLE"
        edge.harden_normals = True
    return item


def mesh(name, points, faces, uvs=None):
    """A mesh; `uvs` holds one pair for each corner of each face, in order."""
    data = bpy.data.meshes.new(name)
    data.from_pydata([tuple(map(float, p)) for p in points], [], [tuple(map(int, f)) for f in faces])
    layer = data.uv_layers.new(name="UVMap")
    if uvs is None:
        co = np.asarray(points, dtype=float)[[i for f in faces for i in f]][:, :2]
    else:
        co = np.asarray(uvs, dtype=float).reshape(-1, 2)
    layer.data.foreach_set("uv", co.ravel())
    data.update()
    return data


def _box_parts(size, centre=(0, 0, 0)):
    """Corners, faces and texture corners of a box, u along its longest side."""
    half = np.array(size) / 2
    corners = np.array([[x, y, z] for x in (-1, 1) for y in (-1, 1) for z in (-1, 1)]) * half
    faces = [(0, 1, 3, 2), (4, 6, 7, 5), (0, 4, 5, 1), (2, 3, 7, 6), (0, 2, 6, 4), (1, 5, 7, 3)]
    uvs = []
    for number, face in enumerate(faces):
        a, b = [axis for axis in range(3) if axis != number // 2]
        if size[b] > size[a]:
            a, b = b, a
        uvs += [(corners[i][a], corners[i][b] + number * 0.37) for i in face]
    return corners + np.array(centre), faces, uvs


def box(x, y, z, sx, sy, sz, material, bevel=0.004):
    """A box centred at x, y with its foot at z."""
    points, faces, uvs = _box_parts((sx, sy, sz), (0, 0, sz / 2))
    with at(x, y, z):
        return place(mesh("box", points, faces, uvs), material, min(bevel, min(sx, sy, sz) * 0.45))


def slabs(pieces, material, bevel=0.0015):
    """Many small boxes in one mesh (planks, tiles, bricks): (x, y, z, length, width, height, turn in degrees)."""
    points, faces, uvs = [], [], []
    for x, y, z, length, width, height, turn in pieces:
        p, f, t = _box_parts((length, width, height))
        c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
        p = p @ np.array([[c, s, 0], [-s, c, 0], [0, 0, 1]]) + (x, y, z)
        faces += [tuple(i + len(points) for i in face) for face in f]
        points += list(p)
        uvs += t
    return place(mesh("slabs", points, faces, uvs), material, bevel, segments=1)


def grid_mesh(name, rows, uvs=None, closed=False):
    """A surface through rows of points of equal length; `closed` joins the first and last column."""
    grid = np.asarray(rows, dtype=float)
    n, m = grid.shape[:2]
    faces, texture = [], []
    for i in range(n - 1):
        for j in range(m if closed else m - 1):
            k = (j + 1) % m
            faces.append((i * m + j, i * m + k, (i + 1) * m + k, (i + 1) * m + j))
            texture += [(j / m, i / n), ((j + 1) / m, i / n), ((j + 1) / m, (i + 1) / n), (j / m, (i + 1) / n)]
    texture = np.array(texture) * (uvs or (1, 1))
    return mesh(name, grid.reshape(-1, 3), faces, texture)


def soft_box(x, y, z, sx, sy, sz, material, radius=0.06, bulge=0.06, wrinkle=0.006, seed=0):
    """An upholstered block: rounded edges, slightly swollen sides, faint wrinkles."""
    half = np.array([sx, sy, sz]) / 2
    radius = min(radius, half.min() * 0.98)
    steps = []
    for h in half:
        edge = h - radius + radius * np.array([0, 0.25, 0.55, 1.0])
        inner = np.linspace(-(h - radius), h - radius, 11)[1:-1]
        steps.append(np.concatenate([-edge[::-1], inner, edge]))
    index, points, faces = {}, [], []

    def corner(p):
        key = tuple(np.round(p, 6))
        if key not in index:
            index[key] = len(points)
            core = np.clip(p, -(half - radius), half - radius)
            away = p - core
            q = core + away / (np.linalg.norm(away) or 1) * radius
            unit = q / half
            for axis in range(3):
                a, b = [i for i in range(3) if i != axis]
                q[axis] *= 1 + bulge * max(0, 1 - unit[a] ** 2) * max(0, 1 - unit[b] ** 2) * min(1, 0.25 / half[axis])
            shift = noise.noise_vector(Vector((q + seed * 7.3) * 5)) + noise.noise_vector(Vector((q + seed * 3.1) * 12)) * 0.5
            points.append(q + np.array(shift) * wrinkle)
        return index[key]

    for axis in range(3):
        a, b = [(1, 2), (2, 0), (0, 1)][axis]
        for side in (-1, 1):
            for i in range(len(steps[a]) - 1):
                for j in range(len(steps[b]) - 1):
                    ring = []
                    for u, v in ((i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)):
                        p = np.zeros(3)
                        p[axis], p[a], p[b] = side * half[axis], steps[a][u], steps[b][v]
                        ring.append(corner(p))
                    faces.append(tuple(ring if side > 0 else ring[::-1]))
    data = mesh("soft", points, faces)
    data.polygons.foreach_set("use_smooth", [True] * len(data.polygons))
    with at(x, y, z + sz / 2):
        return place(data, material, smooth=False)


def pillow(x, y, z, width, height, depth, material, turn=0, lean=18, seed=1):
    """A cushion standing on its edge, leaning back by `lean` degrees."""
    n = 22
    rows = []
    line = np.sin(np.linspace(-math.pi / 2, math.pi / 2, n))
    for side in (1, -1):
        sheet = []
        for v in line:
            row = []
            for u in line:
                px = width / 2 * u * (1 - 0.07 * (1 - v * v))
                pz = height / 2 * v * (1 - 0.07 * (1 - u * u))
                swell = (max(0, 1 - u**4) * max(0, 1 - v**4)) ** 0.55
                fold = noise.noise(Vector((px * 9 + seed, pz * 9, side * 3))) * 0.022 * swell
                row.append((px, side * (depth / 2 * swell + fold), pz))
            sheet.append(row)
        rows.append(sheet)
    with at(x, y, z + height / 2 * math.cos(math.radians(lean)) * 0.97, turn, -lean):
        for sheet in rows:
            data = grid_mesh("pillow", sheet)
            data.polygons.foreach_set("use_smooth", [True] * len(data.polygons))
            place(data, material, smooth=False)


def lathe(x, y, z, profile, material, steps=48, closed=True):
    """A turned shape: `profile` is a list of (radius, height) from the foot up."""
    rows = [[(r * math.cos(2 * math.pi * s / steps), r * math.sin(2 * math.pi * s / steps), h) for s in range(steps)]
            for r, h in profile]
    length = sum(math.dist(a, b) for a, b in zip(profile, profile[1:]))
    data = grid_mesh("turned", rows, (2 * math.pi * max(r for r, _ in profile), length), True)
    with at(x, y, z):
        return place(data, material)


def round_profile(points, steps=8):
    """Smooth a profile or path with a Catmull-Rom curve."""
    p = [np.array(q, dtype=float) for q in points]
    p = [2 * p[0] - p[1], *p, 2 * p[-1] - p[-2]]
    out = []
    for a, b, c, d in zip(p, p[1:], p[2:], p[3:]):
        for i in range(steps):
            t = i / steps
            out.append(0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t**2 + (3 * b - a - 3 * c + d) * t**3))
    return [tuple(q) for q in (*out, p[-2])]


def cylinder(x, y, z, radius, height, material, top=None, bevel=0.006):
    top = radius if top is None else top
    b = min(bevel, radius * 0.4, height * 0.4)
    return lathe(x, y, z, [(0, 0), (radius - b, 0), (radius, b), (top, height - b), (top - b, height), (0, height)], material)


def tube(points, radius, material, smooth=True):
    """A bent pipe through the points."""
    curve = bpy.data.curves.new("tube", "CURVE")
    curve.dimensions, curve.bevel_depth, curve.bevel_resolution, curve.use_fill_caps = "3D", radius, 6, True
    path = round_profile(points) if smooth and len(points) > 2 else points
    line = curve.splines.new("POLY")
    line.points.add(len(path) - 1)
    for point, co in zip(line.points, path):
        point.co = (*map(float, co), 1)
    curve.materials.append(material)
    item = bpy.data.objects.new("tube", curve)
    item.matrix_world = _placement[-1]
    bpy.context.scene.collection.objects.link(item)
    return item


def curtain(x, y, z, width, height, material, folds=7, depth=0.05, seed=0):
    """A hanging curtain along x, its foot at z."""
    columns = folds * 10
    rows = []
    for i in range(15):
        h = i / 14
        row = []
        for j in range(columns + 1):
            u = j / columns
            wave = math.sin(u * folds * 2 * math.pi + 0.5 * noise.noise(Vector((u * 5, seed, h * 1.2))))
            sway = 0.6 * noise.noise(Vector((u * 9, seed + 4, h * 2)))
            row.append(((u - 0.5) * width, depth * (wave * (1 - 0.25 * h) + sway * (1 - h)), h * height))
        rows.append(row)
    with at(x, y, z):
        return place(grid_mesh("curtain", rows, (width, height)), material)


def draped(path, width, material, thick=0.012, ripple=0.008, seed=0):
    """A throw laid along a path of (y, z) points, `width` along x."""
    line = round_profile(path, 10)
    rows = []
    for i, (y, z) in enumerate(line):
        row = []
        for j in range(25):
            u = j / 24 - 0.5
            wave = noise.noise(Vector((u * 9 + seed, i * 0.06, 0))) * ripple * 3 + math.sin(u * 34 + seed) * ripple
            row.append((u * width * (1 + 0.05 * noise.noise(Vector((i * 0.07, seed, 0)))), y + wave * 0.6, z + abs(wave)))
        rows.append(row)
    item = place(grid_mesh("throw", rows, (width, 1)), material)
    solid = item.modifiers.new("thick", "SOLIDIFY")
    solid.thickness, solid.offset = thick, 1
    return item


def wall(length, height, thick, openings, material, z=0):
    """A wall along x from the origin, with openings (x, width, foot, height)."""
    left = 0.0
    for x, width, foot, tall in sorted(openings):
        box((left + x) / 2, 0, z, x - left, thick, height, material, 0)
        if foot > 0:
            box(x + width / 2, 0, z, width, thick, foot, material, 0)
        if foot + tall < height:
            box(x + width / 2, 0, z + foot + tall, width, thick, height - foot - tall, material, 0)
        left = x + width
    box((left + length) / 2, 0, z, length - left, thick, height, material, 0)

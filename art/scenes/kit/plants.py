"""Leaves, pot plants, bushes, trees and lawns."""
import math
import random

import bpy
import numpy as np
from mathutils import Euler

from kit.materials import clay, leaf, paint, wood
from kit.shapes import at, lathe, mesh, place, tube


def leaf_shape(length, width, bend=0.5, steps=6, fold=0.12, tip=0.5):
    """Points of one leaf growing along +x, three across, drooping by `bend`."""
    rows = []
    for i in range(steps + 1):
        t = i / steps
        half = width / 2 * math.sin(math.pi * min(1, t ** (0.55 + tip * 0.4))) ** 0.8 + 0.002
        angle = bend * t
        x, z = length * t * math.cos(angle * 0.6), -length * t * math.sin(angle * 0.6)
        rows += [(x, -half, z + fold * half * 2), (x, 0, z), (x, half, z + fold * half * 2)]
    faces = [(r * 3 + c, r * 3 + c + 1, r * 3 + c + 4, r * 3 + c + 3) for r in range(steps) for c in (0, 1)]
    return np.array(rows), faces


def foliage(shape, placements, material, name="foliage"):
    """One mesh of many leaves; a placement is (origin, (pitch, yaw, roll), scale)."""
    points, faces = shape
    every, polygons = [], []
    for n, (origin, (pitch, yaw, roll), scale) in enumerate(placements):
        turn = np.array(Euler((roll, -pitch, yaw), "XYZ").to_matrix())
        every.append(points @ turn.T * scale + np.array(origin))
        polygons += [tuple(i + n * len(points) for i in f) for f in faces]
    data = mesh(name, np.concatenate(every), polygons)
    data.polygons.foreach_set("use_smooth", [True] * len(data.polygons))
    data.materials.append(material)
    return data


def pot(x, y, z, radius, height, material):
    lathe(x, y, z, [(0, 0), (radius * 0.72, 0), (radius * 0.78, 0.01), (radius, height), (radius * 0.93, height), (radius * 0.88, height - 0.04), (0, height - 0.04)], material)


def house_plant(x, y, z, kind="fig", height=1.5, pot_material=None, seed=1, pot_size=0.17):
    """A plant in its pot: fig, palm, snake, olive, monstera or fern."""
    rng = random.Random(seed)
    green = {"fig": "#3c6b2c", "palm": "#4f7f35", "snake": "#48663f", "olive": "#7f8f68", "monstera": "#2f6330", "fern": "#5b8c3c"}[kind]
    with at(x, y, z):
        pot(0, 0, 0, pot_size, pot_size * 1.9, pot_material or clay("#d8cfc2"))
        base, stem, leaves = pot_size * 1.8, wood("#6d5540", vary=0), []
        if kind in ("fig", "olive"):
            small = kind == "olive"
            for branch in range(9 if small else 3):
                yaw, spread = rng.uniform(0, 6.28), rng.uniform(0.15, 0.36) * height * (1 if small else 0.5)
                top = height * rng.uniform(0.72, 1.0)
                start = base if not small else height * 0.5
                path = [(0, 0, start), (math.cos(yaw) * spread * 0.35, math.sin(yaw) * spread * 0.35, start + (top - start) * 0.5), (math.cos(yaw) * spread, math.sin(yaw) * spread, top)]
                tube(path, 0.006 if small else 0.011, stem)
                count = 70 if small else 26
                for i in range(count):
                    t = 1 - (0.88 if small else 0.72) * i / count
                    a, b = (path[0], path[1]) if t < 0.5 else (path[1], path[2])
                    k = t * 2 % 1 if t < 1 else 1
                    origin = [p + (q - p) * k for p, q in zip(a, b)]
                    leaves.append((origin, (rng.uniform(-0.3, 0.9), rng.uniform(0, 6.28), rng.uniform(-0.5, 0.5)), rng.uniform(0.7, 1.15)))
            if small:
                tube([(0, 0, base), (0.02, 0.01, height * 0.3), (0, 0, height * 0.52)], 0.016, stem)
            shape = leaf_shape(0.085, 0.02, 0.3, 3) if small else leaf_shape(0.25, 0.17, 0.7, tip=0.1)
        elif kind in ("palm", "fern"):
            for frond in range(17 if kind == "palm" else 24):
                yaw, reach, rise = rng.uniform(0, 6.28), rng.uniform(0.3, 0.62) * height * 0.8, rng.uniform(0.55, 1.0) * (height - base)
                path = []
                for i in range(9):
                    t = i / 8
                    path.append((math.cos(yaw) * reach * t**1.4, math.sin(yaw) * reach * t**1.4, base + rise * (1.45 * t - 0.55 * t**3)))
                tube(path, 0.004, leaf(green), smooth=False)
                for i in range(2, 9):
                    for step in range(3):
                        for side in (-1, 1):
                            t = step / 3
                            origin = [p + (q - p) * t for p, q in zip(path[i - 1], path[i])]
                            leaves.append((origin, (0.1 - 0.07 * i, yaw + side * 0.95, side * 0.3), 1.05 - 0.07 * abs(i - 4)))
            shape = leaf_shape(0.2 * height / 1.5, 0.022, 0.9, 4)
        elif kind == "snake":
            for _ in range(15):
                leaves.append(((rng.uniform(-0.07, 0.07), rng.uniform(-0.07, 0.07), base - 0.02), (rng.uniform(1.3, 1.55), rng.uniform(0, 6.28), rng.uniform(-1, 1)), rng.uniform(0.55, 1)))
            shape = leaf_shape(height - base, 0.075, 0.1, 8, 0.3, 0.0)
        else:
            for _ in range(20):
                yaw, reach, top = rng.uniform(0, 6.28), rng.uniform(0.12, 0.42) * height, base + rng.uniform(0.25, 0.95) * (height - base)
                end = (math.cos(yaw) * reach, math.sin(yaw) * reach, top)
                tube([(0, 0, base - 0.03), (end[0] * 0.35, end[1] * 0.35, base + (top - base) * 0.65), end], 0.005, leaf(green))
                leaves.append((end, (rng.uniform(-0.7, 0.2), yaw + rng.uniform(-0.5, 0.5), rng.uniform(-0.4, 0.4)), rng.uniform(0.7, 1.1)))
            shape = leaf_shape(0.32, 0.27, 0.8, 8, tip=0.0)
        place(foliage(shape, leaves, leaf(green)))


def stems(x, y, z, height=0.6, colour="#a08c62", count=9, seed=2, leaf_length=0.05, spread=0.35):
    """Cut branches for a vase."""
    rng = random.Random(seed)
    material, leaves = leaf(colour), []
    with at(x, y, z):
        for _ in range(count):
            yaw, reach, top = rng.uniform(0, 6.28), rng.uniform(0.1, spread) * height, rng.uniform(0.65, 1) * height
            path = [(0, 0, 0), (math.cos(yaw) * reach * 0.3, math.sin(yaw) * reach * 0.3, top * 0.5), (math.cos(yaw) * reach, math.sin(yaw) * reach, top)]
            tube(path, 0.002, material)
            for i in range(18):
                t = 0.3 + 0.7 * i / 17
                k = t * 2 - 1 if t >= 0.5 else t * 2
                a, b = (path[1], path[2]) if t >= 0.5 else (path[0], path[1])
                leaves.append(([p + (q - p) * k for p, q in zip(a, b)], (rng.uniform(0, 0.9), rng.uniform(0, 6.28), 0), rng.uniform(0.6, 1.2)))
        place(foliage(leaf_shape(leaf_length, leaf_length * 0.4, 0.4, 3), leaves, material))


def crown(size, material, count=9000, leaf_size=0.1, seed=1, clumps=26, flat=0.8):
    """The mesh of a leafy crown or bush, reused for many trees."""
    rng = np.random.default_rng(seed)
    centres = rng.normal(size=(clumps, 3))
    centres /= np.linalg.norm(centres, axis=1, keepdims=True)
    centres *= rng.uniform(0.25, 0.72, (clumps, 1)) * size
    centres[:, 2] *= flat
    away = rng.normal(size=(count, 3))
    away /= np.linalg.norm(away, axis=1, keepdims=True)
    origins = centres[rng.integers(0, clumps, count)] + away * rng.uniform(0.75, 1.0, (count, 1)) * size * rng.uniform(0.24, 0.36)
    side = np.cross(away, rng.normal(size=(count, 3)))
    side /= np.linalg.norm(side, axis=1, keepdims=True)
    along = np.cross(side, away) * 0.7 + away * 0.5 + np.array([0, 0, -0.3])
    length = leaf_size * rng.uniform(0.7, 1.3, (count, 1))
    corners = np.stack([origins, origins + along * length * 0.5 + side * length * 0.3, origins + along * length, origins + along * length * 0.5 - side * length * 0.3], 1)
    data = mesh("crown", corners.reshape(-1, 3), np.arange(count * 4).reshape(-1, 4))
    data.materials.append(material)
    return data


def tree(x, y, z, height, shape, trunk, seed=0):
    rng = random.Random(seed)
    with at(x, y, z):
        tube([(0, 0, 0), (rng.uniform(-0.1, 0.1), 0, height * 0.3), (rng.uniform(-0.15, 0.15), 0.1, height * 0.62)], height * 0.022, trunk)
        with at(0, 0, height * 0.66, rng.uniform(0, 360), scale=height / 5):
            place(shape, smooth=False)


def bush(x, y, z, size, shape, turn=0):
    with at(x, y, z + size * 0.45, turn, scale=size):
        place(shape, smooth=False)


def lawn(x, y, width, depth, colour="#5f8f34", height=0.06, count=2600, seed=0):
    """Grass blades over a rectangle, in patches of a square metre."""
    rng = np.random.default_rng(seed)
    ground = leaf(colour, vary=0.3, through=0.15)
    blades = []
    for _ in range(3):
        foot = np.column_stack([rng.uniform(-0.5, 0.5, (count, 2)), np.zeros(count)])
        yaw = rng.uniform(0, 6.28, count)
        side = np.column_stack([np.cos(yaw), np.sin(yaw), np.zeros(count)]) * 0.004
        lean = np.column_stack([rng.normal(0, 0.35, (count, 2)), np.ones(count)]) * height * rng.uniform(0.6, 1.25, (count, 1))
        corners = np.stack([foot - side, foot + side, foot + lean], 1)
        data = mesh("grass", corners.reshape(-1, 3), np.arange(count * 3).reshape(-1, 3))
        data.materials.append(ground)
        blades.append(data)
    for i in range(width):
        for j in range(depth):
            with at(x - width / 2 + i + 0.5, y - depth / 2 + j + 0.5, 0, rng.integers(0, 4) * 90):
                place(blades[rng.integers(0, 3)], smooth=False)


def view_outside(x, y, side="left", seed=4):
    """What a window shows: a lawn, a hedge and trees, on the -x side ("left") or the +y side ("back")."""
    rng = random.Random(seed)
    indoors = set(bpy.context.scene.objects)
    with at(x, y, -0.4, 90 if side == "left" else 0):
        place(mesh("ground", [(-40, 0, 0), (40, 0, 0), (40, 60, 0), (-40, 60, 0)], [(0, 1, 2, 3)]), paint("#5d7240"))
        bark = wood("#6b5a48")
        crowns = [crown(1.6, leaf(c, vary=0.4), 8000, 0.17, i) for i, c in enumerate(("#5f7a45", "#4b6537", "#74864c"))]
        for i in range(15):
            tree(-19 + i * 2.7 + rng.uniform(-1, 1), rng.uniform(9, 17), 0, rng.uniform(5, 8), rng.choice(crowns), bark, i)
        for i in range(34):
            bush(-19 + i * 1.15, rng.uniform(7.0, 8.0), 0, rng.uniform(0.9, 1.25), rng.choice(crowns), i * 50)
    # A low sun must reach the window, and the room should not turn green.
    for item in set(bpy.context.scene.objects) - indoors:
        item.visible_shadow = item.visible_diffuse = False

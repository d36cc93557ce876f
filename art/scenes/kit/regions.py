"""Sorts what a scene is built of into regions: each wall, the floor, each piece of furniture, the roof, the lawn.

The scenes know nothing of this. The functions that build them are watched, and whatever one of them adds is its work.
"""
import sys
from itertools import count

import bpy
from mathutils import Vector

# What a user would point at, by the function that builds it. The outermost call names the piece.
PIECES = {
    "sofa": "sofa", "armchair": "armchair", "chair": "chair", "stool": "stool", "bench": "bench", "bed": "bed",
    "coffee_table": "table", "side_table": "table", "dining_table": "table", "nightstand": "nightstand",
    "shade_lamp": "lamp", "table_lamp": "lamp", "arc_lamp": "lamp", "tripod_lamp": "lamp", "pendant": "lamp",
    "frame": "picture", "mirror": "mirror", "shelf": "shelf", "bar_shelf": "shelf", "sideboard": "sideboard",
    "books": "books", "vase": "vase", "stems": "plant", "house_plant": "plant", "crockery": "crockery", "fruit": "bowl",
    "curtains": "curtains", "rug": "rug", "tub": "bath", "towels": "towels", "hood": "hood", "pergola": "pergola",
    "shrubs": "plant", "grasses": "plant", "spikes": "plant", "clipped": "plant", "climber": "plant",
}
# Functions of which only what has one material counts: (kind, position of that material among the arguments).
BY_MATERIAL = {
    "base_run": ("cabinet", 1), "wall_units": ("cabinet", 4), "island": ("cabinet", 0),
    "slope": ("roof", 3), "saddle": ("roof", 3), "front_door": ("door", 2), "garage_door": ("door", 2),
}
WHOLE = {
    "woodland": "other", "window": "other", "mouldings": "other", "splashback": "other", "wall_lamp": "other",
    "grass": "lawn", "paving": "paving", "stepping_stones": "paving", "soil": "soil", "fence": "fence", "pool": "other",
    "bargeboards": "trim",
}
WATCHED = {*PIECES, *BY_MATERIAL, *WHOLE, "shell", "facing", "courses", "battens"}

_numbers = count()
# For each object's name, the watched calls that made it, outermost first, as (function, number of the call, arguments).
makers = {}


def _watched(function):
    def call(*args, **named):
        before = {item.name for item in bpy.data.objects}
        made = (function.__name__, next(_numbers), args)
        result = function(*args, **named)
        for item in bpy.data.objects:
            if item.name not in before:
                makers.setdefault(item.name, []).insert(0, made)
        return result

    return call


def watch(scene_names):
    """Watch the kit's functions, and those among a scene's own global names."""
    spaces = [vars(module) for name, module in sys.modules.items() if name.startswith("kit.")] + [scene_names]
    for space in spaces:
        for name in WATCHED & space.keys():
            if getattr(space[name], "__name__", "") == name and callable(space[name]):
                space[name] = _watched(space[name])


def _bounds(item):
    corners = [item.matrix_world @ Vector(corner) for corner in item.bound_box]
    return [Vector([pick(corner[axis] for corner in corners) for axis in range(3)]) for pick in (min, max)]


def _in_room(item, in_shell):
    low, high = _bounds(item)
    size = high - low
    if high.z < 0.03:
        return "floor", "floor", 0
    if in_shell:
        # Skirting, sills and cornices are thinner than the walls, and the ceiling is broader.
        if not 0.19 < min(size.x, size.y) < 0.21:
            return None
        return "wall", "back" if size.y < 0.21 and low.y > -0.01 else "left" if high.x < 0 else "right", 0
    return ("wall", "panelling", 0) if low.y > -0.045 and (size.z > 0.5 or low.z > 2.2) else None


def region_of(item, indoors):
    """(kind, name, a number that tells like regions apart), or None for what no tool changes."""
    calls = makers.get(item.name, [])
    names = [name for name, _, _ in calls]
    for name, number, _ in calls:
        if name in PIECES:
            return "object", PIECES[name], number
    for name, _, args in reversed(calls):
        if name in BY_MATERIAL:
            kind, position = BY_MATERIAL[name]
            if args[position] in item.data.materials.values():
                return kind, name.replace("_", " "), 0
            return None if indoors or name == "slope" else ("trim", "trim", 0)
        if name in WHOLE:
            return None if WHOLE[name] == "other" else (WHOLE[name], WHOLE[name], 0)
    if indoors:
        return _in_room(item, "shell" in names)
    if {"courses", "battens"} & {*names}:
        return "siding", "siding", calls[0][1]
    material = item.data.materials[0] if item.data.materials else None
    is_trim = "facing" in names and material == calls[0][2][5]
    return ("trim", "trim", 0) if is_trim else None

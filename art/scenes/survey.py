"""Maps a scene for the local backend's tools: which wall, floor or piece of furniture each pixel of each look shows.

Writes `<look>.png`, whose grey value is the number of a region, and `regions.json`, which names the numbers and holds
the camera. With `bare` or `behind` it renders what a removal uncovers instead: the first look without any of its loose
pieces, or without those that stand in front of others.
"""
import json
import os
import runpy
import sys
import tempfile

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, here)

import bpy
import numpy as np
from PIL import Image

from kit import regions, rooms, studio

# Twice the pictures' size, so that an edge can lie inside a pixel.
SIZE = (2048, 1536)
BEYOND, OTHER = 0, 1
IN_FRONT = {"living-room": ("table", "books"), "bedroom": ("bed",), "kitchen": ("chair",)}


def load(name):
    """The arguments with which the scene's file would have rendered itself."""
    asked = []
    studio.produce = lambda *args, **settings: asked.extend([*args, settings])
    names = runpy.run_path(os.path.join(here, name + ".py"), run_name="__main__")
    regions.watch(asked[1].__globals__)
    return (*asked, "shell" in names)


def build(view, style, indoors):
    """Furnish the scene and give each of its meshes with its region."""
    bpy.ops.wm.read_factory_settings(use_empty=True)
    regions.makers.clear()
    view()
    style()
    bpy.context.view_layer.update()
    return [(item, regions.region_of(item, indoors)) for item in bpy.context.scene.objects if item.type in ("MESH", "CURVE")]


def render_numbers(threads):
    scene = bpy.context.scene
    scene.render.engine = "CYCLES"
    scene.cycles.samples, scene.cycles.max_bounces, scene.cycles.use_denoising, scene.cycles.filter_width = 1, 0, False, 0.01
    scene.render.threads_mode, scene.render.threads = "FIXED", threads
    scene.render.resolution_x, scene.render.resolution_y = SIZE
    scene.world = None
    for light in [item for item in scene.objects if item.type == "LIGHT"]:
        bpy.data.objects.remove(light)
    layer = scene.view_layers[0]
    layer.use_pass_object_index, layer.material_override = True, bpy.data.materials.new("plain")
    scene.use_nodes = True
    nodes = scene.node_tree.nodes
    scene.node_tree.links.new(nodes["Render Layers"].outputs["IndexOB"], nodes["Composite"].inputs[0])
    scene.render.image_settings.file_format, scene.render.image_settings.exr_codec = "OPEN_EXR", "NONE"
    with tempfile.TemporaryDirectory() as folder:
        scene.render.filepath = os.path.join(folder, "numbers.exr")
        bpy.ops.render.render(write_still=True)
        pixels = np.empty(SIZE[0] * SIZE[1] * 4, np.float32)
        bpy.data.images.load(scene.render.filepath).pixels.foreach_get(pixels)
    return pixels.reshape(SIZE[1], SIZE[0], 4)[::-1, :, 0].round().astype(np.uint8)


def number(meshes, indoors):
    """Give each mesh its region's number, and list the regions in the order of their numbers."""
    found = [("other" if indoors else "sky", "beyond", BEYOND), ("other", "other", OTHER)]
    for item, region in meshes:
        if region and region not in found:
            found.append(region)
        item.pass_index = found.index(region) if region else OTHER
    return found


def survey(folder, view, styles, indoors, args):
    # Nothing that a window shows is ever changed, and its trees take long to grow.
    rooms.view_outside = lambda *_: None
    looks = {}
    # The looks that change one colour have the shapes of the look they start from.
    for style in [style for style in styles if not style.__name__.startswith("new_")]:
        found = number(build(view, style, indoors), indoors)
        name = style.__name__.replace("_", "-")
        Image.fromarray(render_numbers(args.threads)).save(os.path.join(folder, name + ".png"))
        looks[name] = " ".join(f"{kind}:{name.replace(' ', '-')}" for kind, name, _ in found)
    camera = bpy.context.scene.camera
    optics = {"place": camera.location[:], "turn": camera.rotation_euler.z, "lens": camera.data.lens / 36, "rise": camera.data.shift_y}
    with open(os.path.join(folder, "regions.json"), "w") as file:
        json.dump({"camera": {key: np.round(value, 4).tolist() for key, value in optics.items()}, "looks": looks}, file)


def build_without(view, style, goes):
    """Furnish a room, and take out the pieces whose name passes the test."""
    meshes = build(view, style, True)
    number(meshes, True)
    for item, region in meshes:
        if region and region[0] == "object" and goes(region[1]):
            bpy.data.objects.remove(item)


def main():
    args = studio.options()
    name, view, styles, settings, indoors = load(args.styles[0])
    folder = os.path.join(args.out, name)
    os.makedirs(folder, exist_ok=True)
    if "bare" in args.styles:
        build_without(view, styles[0], lambda piece: piece != "curtains")
        for bulb in [item for item in bpy.context.scene.objects if item.type == "LIGHT" and item.data.type == "POINT"]:
            bpy.data.objects.remove(bulb)
        studio.render(os.path.join(folder, "bare.photo.png"), args, **settings)
    elif "behind" in args.styles:
        build_without(view, styles[0], lambda piece: piece in IN_FRONT[name])
        studio.render(os.path.join(folder, "behind.photo.png"), args, **settings)
        build_without(view, styles[0], lambda piece: piece in IN_FRONT[name])
        Image.fromarray(render_numbers(args.threads)).save(os.path.join(folder, "behind.png"))
    else:
        survey(folder, view, styles, indoors, args)


main()

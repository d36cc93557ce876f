"""The camera, the light outside and inside, and the road from scene to picture."""
import argparse
import math
import os
import shutil
import sys
import tempfile
import time

import bpy
import numpy as np

from kit.denoise import denoise, spread
from kit.materials import Surface, rgb


# The brightness that pictures lean to, so that a dark room is not lost on a phone held in daylight.
MIDDLE = 0.58


def options():
    """What follows `--` on the command line: the styles wanted, the folder, and the size and care of a draft."""
    parser = argparse.ArgumentParser()
    parser.add_argument("styles", nargs="*")
    parser.add_argument("--out", default="build")
    parser.add_argument("--samples", type=int, default=16)
    parser.add_argument("--width", type=int, default=1024)
    parser.add_argument("--threads", type=int, default=6)
    return parser.parse_args(sys.argv[sys.argv.index("--") + 1 :] if "--" in sys.argv else [])


def produce(scene, view, styles, **settings):
    """Render a scene in the styles asked for; a style is a function that furnishes it, `view` sets camera and sky."""
    args = options()
    for style in styles:
        name = style.__name__.replace("_", "-")
        if args.styles and name not in args.styles:
            continue
        bpy.ops.wm.read_factory_settings(use_empty=True)
        view()
        style()
        render(os.path.join(args.out, scene, name + ".png"), args, **settings)


def camera(place, turn, lens=24, rise=0.0, slide=0.0, tilt=0):
    """Upright lines stay upright: the camera looks level and the picture is shifted up or down instead."""
    data = bpy.data.cameras.new("camera")
    data.lens, data.shift_y, data.shift_x = lens, rise, slide
    item = bpy.data.objects.new("camera", data)
    item.location, item.rotation_euler = place, (math.radians(90 + tilt), 0, math.radians(turn))
    bpy.context.scene.collection.objects.link(item)
    bpy.context.scene.camera = item


def sun(height, side, strength=4.5, colour="#ffe3bd", soft=0.9):
    """Sunlight from `side` degrees (0 shines towards +y, 90 towards -x), `height` degrees above the horizon."""
    data = bpy.data.lights.new("sun", "SUN")
    data.energy, data.angle, data.color = strength, math.radians(soft), rgb(colour)[:3]
    item = bpy.data.objects.new("sun", data)
    item.rotation_euler = (math.radians(90 - height), 0, math.radians(side))
    bpy.context.scene.collection.objects.link(item)


def panel(place, turn, tilt, width, height, power, colour="#fff1de", portal=False):
    """A soft, unseen light; as a portal it only shows the renderer where a window is."""
    data = bpy.data.lights.new("panel", "AREA")
    data.shape, data.size, data.size_y, data.energy, data.color = "RECTANGLE", width, height, power, rgb(colour)[:3]
    data.cycles.is_portal = portal
    item = bpy.data.objects.new("panel", data)
    item.location, item.rotation_euler = place, (math.radians(90 + tilt), 0, math.radians(turn))
    item.visible_camera = item.visible_glossy = False
    bpy.context.scene.collection.objects.link(item)


def bulb(place, power, radius=0.05, colour="#ffc98a"):
    data = bpy.data.lights.new("bulb", "POINT")
    data.energy, data.shadow_soft_size, data.color = power, radius, rgb(colour)[:3]
    item = bpy.data.objects.new("bulb", data)
    item.location = place
    bpy.context.scene.collection.objects.link(item)


def sky(strength=1.0, top="#4f8fd0", low="#dfeaf2", clouds=0.0, cloud="#fffdf9"):
    """A sky from horizon colour to zenith colour, with clouds if wanted."""
    world = bpy.data.worlds.new("sky")
    bpy.context.scene.world = world
    world.use_nodes = True
    s = Surface.__new__(Surface)
    s.tree = world.node_tree
    direction = s.node("TexCoord").outputs["Generated"]
    up = s.node("SeparateXYZ", {"Vector": direction}).outputs["Z"]
    tone = s.ramp(up, (0.0, rgb(low)), (0.5, rgb(top)))
    if clouds:
        flat = s.node("VectorMath", {0: direction, 1: (1, 1, 2.6)}, operation="MULTIPLY").outputs[0]
        cover = s.ramp(s.noise(flat, 2.3, 9, 0.25, 0.58), (0.62 - clouds * 0.2, (0, 0, 0, 1)), (0.86 - clouds * 0.2, (1, 1, 1, 1)))
        tone = s.mix(cover, tone, rgb(cloud))
    s.set(s.tree.nodes["Background"], {"Color": tone, "Strength": strength})


def daylight(height, side):
    """A bright sky and a warm afternoon sun, as seen from indoors."""
    sky(3.0, "#c4d8ec", "#f6f1e8")
    sun(height, side, 7.5, "#ffdcae", 1.4)


def develop(light, white):
    """What a camera adds: white walls turn white (`white` is how far), bright windows glow a little, corners darken a little."""
    tall, width = light.shape[:2]
    bright = light.mean(2)
    walls = light[(bright > np.quantile(bright, 0.5)) & (bright < np.quantile(bright, 0.9))].mean(0)
    light = light * (walls.mean() / walls) ** white
    grey = light.mean(2, keepdims=True)
    light = np.maximum(grey + (light - grey) * 0.86, 0)
    glow = np.clip(light - 1.2, 0, 6)
    for _ in range(3):
        glow = spread(glow, width // 60)
    y, x = np.mgrid[-1 : 1 : tall * 1j, -1 : 1 : width * 1j]
    return (light + glow * 0.12) * (1 - 0.09 * (x**2 + y**2))[..., None]


def render(path, args, size=(1, 0.75), exposure=0.0, white=0.3, true_colour=False):
    """`size` is width and height as parts of the width asked for; with `true_colour` nothing is developed."""
    scene = bpy.context.scene
    scene.render.engine = "CYCLES"
    cycles = scene.cycles
    cycles.samples, cycles.use_denoising = args.samples, False
    cycles.use_adaptive_sampling, cycles.adaptive_threshold = True, 0.02
    cycles.max_bounces, cycles.diffuse_bounces, cycles.glossy_bounces, cycles.transparent_max_bounces = 6, 3, 3, 12
    cycles.sample_clamp_indirect, cycles.blur_glossy = 2.5, 1.0
    cycles.caustics_reflective = cycles.caustics_refractive = False
    scene.render.threads_mode, scene.render.threads = "FIXED", args.threads
    scene.render.resolution_x, scene.render.resolution_y = (round(args.width * side) for side in size)
    scene.view_settings.view_transform, scene.view_settings.look = ("Standard", "None") if true_colour else ("Filmic", "High Contrast")
    layer = scene.view_layers[0]
    layer.cycles.denoising_store_passes = True

    folder = tempfile.mkdtemp()
    scene.use_nodes = True
    nodes = scene.node_tree.nodes
    nodes.clear()
    source = nodes.new("CompositorNodeRLayers")
    target = nodes.new("CompositorNodeOutputFile")
    target.base_path, target.format.file_format, target.format.color_depth = folder, "OPEN_EXR", "32"
    target.file_slots.clear()
    passes = {"colour": "Image", "albedo": "Denoising Albedo", "normal": "Denoising Normal", "depth": "Denoising Depth"}
    for name, output in passes.items():
        target.file_slots.new(name)
        scene.node_tree.links.new(source.outputs[output], target.inputs[name])
    scene.render.filepath = os.path.join(folder, "plain")
    started = time.time()
    bpy.ops.render.render(write_still=False)
    rendered = time.time()

    layers = {}
    for name in passes:
        image = bpy.data.images.load(os.path.join(folder, f"{name}{scene.frame_current:04d}.exr"))
        width, tall = image.size
        pixels = np.empty(width * tall * 4, np.float32)
        image.pixels.foreach_get(pixels)
        layers[name] = pixels.reshape(tall, width, 4)[..., :3]
    clean = denoise(layers["colour"], layers["albedo"], layers["normal"], layers["depth"][..., 0], threads=args.threads)
    if not true_colour:
        exposure += 0.3 + 0.45 * math.log2(MIDDLE / math.exp(np.log(layers["colour"].mean(2) + 0.01).mean()))
        clean = develop(clean, white)
    scene.view_settings.exposure = exposure
    result = bpy.data.images.new("result", width, tall, float_buffer=True)
    result.pixels.foreach_set(np.dstack([clean, np.ones((tall, width))]).astype(np.float32).ravel())
    scene.use_nodes = False
    scene.render.image_settings.file_format, scene.render.image_settings.color_depth = "PNG", "8"
    os.makedirs(os.path.dirname(os.path.abspath(path)), exist_ok=True)
    result.save_render(path, scene=scene)
    shutil.rmtree(folder)
    print(f"wrote {path}: exposure {exposure:.2f}, {rendered - started:.0f} s rendering, {time.time() - rendered:.0f} s cleaning", flush=True)

"""Surfaces, all procedural. Colours are written as hex text the way a paint chart gives them."""
import bpy


def rgb(text, gain=1.0):
    """Hex colour to the linear light the renderer works in."""
    parts = [int(text.lstrip("#")[i : i + 2], 16) / 255 for i in (0, 2, 4)]
    return (*[min(1, gain * (c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055) ** 2.4)) for c in parts], 1)


class Surface:
    """A principled material and short words to wire its nodes.

    With a `plain` colour, light that bounces off the surface onto others sees only that colour: it halves the time.
    """

    def __init__(self, name, plain=None, **inputs):
        self.material = bpy.data.materials.new(name)
        self.material.use_nodes = True
        self.tree = self.material.node_tree
        self.shader = self.tree.nodes["Principled BSDF"]
        self.set(self.shader, inputs)
        self.plain = plain
        self.show(self.shader.outputs[0])

    def show(self, shader):
        """Make this shader the one that is seen."""
        if self.plain:
            bounced = self.node("LightPath").outputs["Is Diffuse Ray"]
            flat = self.node("BsdfDiffuse", {"Color": rgb(self.plain, 0.92)}).outputs[0]
            shader = self.node("MixShader", {"Fac": bounced, 1: shader, 2: flat}).outputs[0]
        self.tree.links.new(shader, self.tree.nodes["Material Output"].inputs["Surface"])

    def set(self, node, inputs):
        for key, value in inputs.items():
            socket = node.inputs[key]
            if isinstance(value, bpy.types.NodeSocket):
                self.tree.links.new(value, socket)
            else:
                socket.default_value = value

    def node(self, kind, inputs=None, **settings):
        node = self.tree.nodes.new("ShaderNode" + kind)
        for key, value in settings.items():
            setattr(node, key, value)
        self.set(node, inputs or {})
        return node

    def place(self, scale=(1, 1, 1), space="UV"):
        """Texture coordinates in metres, shifted at random for each separate piece of a mesh and each object."""
        coords = self.node("TexCoord").outputs[space]
        piece = self.node("NewGeometry").outputs["Random Per Island"]
        item = self.node("ObjectInfo").outputs["Random"]
        both = self.node("Math", {0: piece, 1: item}).outputs[0]
        shift = self.node("VectorMath", {0: both, 1: (37, 53, 71)}, operation="MULTIPLY").outputs[0]
        moved = self.node("VectorMath", {0: coords, 1: shift}, operation="ADD").outputs[0]
        return self.node("VectorMath", {0: moved, 1: scale}, operation="MULTIPLY").outputs[0], piece

    def noise(self, vector, scale, detail=4, distortion=0, rough=0.5):
        return self.node("TexNoise", {"Vector": vector, "Scale": scale, "Detail": detail, "Distortion": distortion, "Roughness": rough}).outputs["Fac"]

    def ramp(self, fac, *stops):
        ramp = self.node("ValToRGB", {"Fac": fac})
        marks = ramp.color_ramp.elements
        while len(marks) < len(stops):
            marks.new(0.5)
        for mark, (position, colour) in zip(marks, stops):
            mark.position, mark.color = position, colour
        return ramp.outputs["Color"]

    def mix(self, fac, a, b, blend="MIX"):
        return self.node("MixRGB", {"Fac": fac, "Color1": a, "Color2": b}, blend_type=blend).outputs[0]

    def vary(self, colour, fac, low, high):
        """Brightness between low and high times the colour."""
        value = self.node("MapRange", {"Value": fac, "To Min": low, "To Max": high}).outputs[0]
        return self.node("HueSaturation", {"Color": colour, "Value": value}).outputs[0]

    def bump(self, height, strength=0.2, distance=0.01):
        self.set(self.shader, {"Normal": self.node("Bump", {"Height": height, "Strength": strength, "Distance": distance}).outputs[0]})
        return self


def paint(colour, rough=0.75, texture=0.05):
    s = Surface("paint", colour, **{"Roughness": rough, "Specular": 0.3})
    at, _ = s.place(space="Object")
    s.set(s.shader, {"Base Color": s.vary(rgb(colour), s.noise(at, 1.3), 0.96, 1.03)})
    return s.bump(s.noise(at, 90, 2), texture, 0.003).material


def plaster(colour, contrast=0.14):
    """Lime wash: soft clouds of lighter and darker colour."""
    s = Surface("plaster", colour, Roughness=0.9, Specular=0.2)
    at, _ = s.place(space="Object")
    clouds = s.noise(at, 1.6, 8, 0.6, 0.62)
    s.set(s.shader, {"Base Color": s.vary(rgb(colour), clouds, 1 - contrast * 2, 1 + contrast * 2)})
    return s.bump(s.noise(at, 14, 8), 0.25, 0.01).material


def wood(colour, dark=None, rough=0.42, vary=0.16, grain=1.0):
    """Grain runs along u. `vary` is how much one board differs from the next."""
    s = Surface("wood", colour, Specular=0.4)
    at, piece = s.place((1.1, 13, 13))
    rings = s.noise(at, 1.7 * grain, 6, 1.1, 0.6)
    fine = s.noise(s.node("VectorMath", {0: at, 1: (2, 9, 9)}, operation="MULTIPLY").outputs[0], 3 * grain, 3)
    light, deep = rgb(colour), rgb(dark) if dark else tuple(c * 0.48 for c in rgb(colour)[:3]) + (1,)
    tone = s.ramp(rings, (0.28, deep), (0.47, tuple((a * 2 + b) / 3 for a, b in zip(light, deep))), (0.62, light))
    tone = s.vary(s.vary(tone, fine, 0.82, 1.16), piece, 1 - vary, 1 + vary)
    s.set(s.shader, {"Base Color": tone, "Roughness": s.node("MapRange", {"Value": rings, "To Min": rough + 0.12, "To Max": rough - 0.05}).outputs[0]})
    return s.bump(s.mix(0.5, rings, fine), 0.12, 0.004).material


def fabric(colour, second=None, weave=700, rough=0.95, sheen=0.3, bump=0.35):
    """Woven cloth; with a second colour the threads show both (tweed, boucle)."""
    s = Surface("fabric", colour, **{"Roughness": rough, "Sheen": sheen, "Specular": 0.15})
    at, _ = s.place(space="Object")
    threads = s.noise(at, weave * 0.35, 3, 0, 0.7)
    patches = s.noise(at, 7, 4)
    base = s.mix(s.ramp(threads, (0.38, (0, 0, 0, 1)), (0.62, (1, 1, 1, 1))), rgb(colour), rgb(second)) if second else rgb(colour)
    s.set(s.shader, {"Base Color": s.vary(s.vary(base, threads, 0.86, 1.14), patches, 0.93, 1.06)})
    return s.bump(threads, bump, 0.004).material


def velvet(colour):
    s = Surface("velvet", colour, **{"Roughness": 0.7, "Sheen": 1.0, "Sheen Tint": 0.7, "Specular": 0.25})
    at, _ = s.place(space="Object")
    s.set(s.shader, {"Base Color": s.vary(rgb(colour), s.noise(at, 9, 5, 0.5), 0.8, 1.2)})
    return s.material


def leather(colour, rough=0.42):
    s = Surface("leather", colour, Roughness=rough, Specular=0.5)
    at, _ = s.place(space="Object")
    s.set(s.shader, {"Base Color": s.vary(rgb(colour), s.noise(at, 6, 6, 0.4), 0.72, 1.25)})
    cells = s.node("TexVoronoi", {"Vector": at, "Scale": 160}).outputs["Distance"]
    return s.bump(cells, 0.18, 0.003).material


def metal(colour, rough=0.28):
    return Surface("metal", **{"Base Color": rgb(colour), "Metallic": 1.0, "Roughness": rough}).material


def brushed(colour):
    """Sheet metal with fine scratches and a band of reflected light."""
    s = Surface("brushed", Roughness=0.5, Metallic=0.3)
    at, _ = s.place((1.5, 260, 1), "Object")
    across = s.node("TexWave", {"Vector": s.node("TexCoord").outputs["Object"], "Scale": 0.42, "Phase Offset": 4}, bands_direction="X").outputs["Fac"]
    s.set(s.shader, {"Base Color": s.vary(s.vary(rgb(colour), s.noise(at, 2, 3), 0.7, 1.3), across, 0.6, 1.45)})
    return s.material


def glossy(colour, rough=0.18):
    """Glazed ceramic, lacquer, plastic."""
    return Surface("gloss", **{"Base Color": rgb(colour), "Roughness": rough, "Specular": 0.5}).material


def clay(colour):
    s = Surface("clay", colour, Roughness=0.85, Specular=0.25)
    at, _ = s.place(space="Object")
    s.set(s.shader, {"Base Color": s.vary(rgb(colour), s.noise(at, 12, 8, 0.4, 0.7), 0.75, 1.2)})
    return s.bump(s.noise(at, 60, 5), 0.2, 0.004).material


def tile(colour, rough=0.15, vary=0.08, wave=0.12):
    """Glazed tiles for `slabs`: each differs a little and its surface is not quite flat."""
    s = Surface("tile", colour, Roughness=rough, Specular=0.5)
    at, piece = s.place(space="Object")
    s.set(s.shader, {"Base Color": s.vary(s.vary(rgb(colour), piece, 1 - vary, 1 + vary), s.noise(at, 9, 5), 0.95, 1.05)})
    return s.bump(s.noise(at, 12, 2), wave, 0.01).material


def marble(colour="#f0eeea", vein="#8b8984", scale=1.0, rough=0.16, amount=0.06):
    s = Surface("marble", colour, Roughness=rough, Specular=0.5)
    at, _ = s.place(space="Object")
    bend = s.noise(at, 1.4 * scale, 8, 1.6, 0.65)
    lines = s.ramp(bend, (0.5 - amount, rgb(colour)), (0.5, rgb(vein)), (0.5 + amount, rgb(colour)))
    clouds = s.noise(at, 3 * scale, 6, 0.8)
    s.set(s.shader, {"Base Color": s.vary(s.mix(0.55, rgb(colour), lines), clouds, 0.86, 1.08)})
    return s.material


def stone(colour, rough=0.8, scale=1.0, vary=0.2, relief=0.35):
    """Concrete, limestone, slate: clouds, pits and a little relief."""
    s = Surface("stone", colour, Roughness=rough, Specular=0.3)
    at, piece = s.place(space="Object")
    clouds, grit = s.noise(at, 2.2 * scale, 9, 0.4, 0.68), s.noise(at, 70 * scale, 4, 0, 0.7)
    tone = s.vary(s.vary(rgb(colour), clouds, 0.62, 1.32), grit, 0.85, 1.12)
    s.set(s.shader, {"Base Color": s.vary(tone, piece, 1 - vary, 1 + vary)})
    return s.bump(s.mix(0.4, clouds, grit), relief, 0.012).material


def terrazzo(ground="#e9e4da", chips=("#b8735a", "#5d6f64", "#d8b98a", "#3f3d3a")):
    s = Surface("terrazzo", ground, Roughness=0.25)
    at, _ = s.place(space="Object")
    cells = s.node("TexVoronoi", {"Vector": at, "Scale": 34, "Randomness": 1.0})
    pick = s.node("SeparateColor", {"Color": cells.outputs["Color"]}).outputs[0]
    marks = [(i / len(chips), rgb(c)) for i, c in enumerate(chips)]
    colours = s.ramp(pick, *marks)
    colours.node.color_ramp.interpolation = "CONSTANT"
    inside = s.ramp(s.node("Math", {0: cells.outputs["Distance"], 1: s.noise(at, 60, 2)}, operation="MULTIPLY").outputs[0], (0.12, (1, 1, 1, 1)), (0.135, (0, 0, 0, 1)))
    s.set(s.shader, {"Base Color": s.mix(inside, rgb(ground), colours)})
    return s.material


def weave(colour, dark=None, scale=70):
    """Rattan, cane and straw."""
    s = Surface("weave", colour, Roughness=0.6, Specular=0.35)
    at, _ = s.place()
    a = s.node("TexWave", {"Vector": at, "Scale": scale, "Distortion": 0.6}, bands_direction="X").outputs["Fac"]
    b = s.node("TexWave", {"Vector": at, "Scale": scale, "Distortion": 0.6}, bands_direction="Y").outputs["Fac"]
    cross = s.node("Math", {0: a, 1: b}, operation="MULTIPLY").outputs[0]
    deep = rgb(dark) if dark else tuple(c * 0.3 for c in rgb(colour)[:3]) + (1,)
    s.set(s.shader, {"Base Color": s.ramp(cross, (0.03, deep), (0.35, rgb(colour)))})
    return s.bump(cross, 0.6, 0.01).material


def linen_sheer(colour="#f5f1e8", through=0.45):
    """Curtain cloth that lets light through."""
    s = Surface("sheer", **{"Base Color": rgb(colour), "Roughness": 0.95, "Specular": 0.1})
    light = s.node("BsdfTranslucent", {"Color": rgb(colour)}).outputs[0]
    blend = s.node("MixShader", {"Fac": through, 1: s.shader.outputs[0], 2: light}).outputs[0]
    s.show(blend)
    return s.material


def leaf(colour, rough=0.45, vary=0.35, through=0.25):
    s = Surface("leaf", Roughness=rough, Specular=0.4)
    _, piece = s.place()
    tone = s.vary(rgb(colour), piece, 1 - vary, 1 + vary)
    s.set(s.shader, {"Base Color": tone})
    light = s.node("BsdfTranslucent", {"Color": s.vary(tone, piece, 1.3, 1.6)}).outputs[0]
    blend = s.node("MixShader", {"Fac": through, 1: s.shader.outputs[0], 2: light}).outputs[0]
    s.show(blend)
    return s.material


def glow(colour, strength):
    s = Surface("glow", **{"Base Color": rgb(colour), "Emission": rgb(colour), "Emission Strength": strength})
    return s.material


def window_glass():
    """Panes seen from outside: a dark mirror of sky and trees."""
    return metal("#75828a", 0.03)


def water(colour):
    s = Surface("water", colour, Roughness=0.03, Specular=0.5)
    at, _ = s.place(space="Object")
    ripples = s.noise(at, 4, 2, 1.2)
    s.set(s.shader, {"Base Color": s.vary(rgb(colour), ripples, 0.55, 1.45)})
    return s.bump(ripples, 0.12, 0.05).material


def turf(colour):
    """Grass from afar: patches of lighter and darker green."""
    s = Surface("turf", colour, Roughness=1.0, Specular=0.1)
    at, _ = s.place(space="Object")
    tone = s.vary(s.vary(rgb(colour), s.noise(at, 0.5, 8, 0.3, 0.7), 0.6, 1.25), s.noise(at, 24, 6, 0, 0.8), 0.5, 1.45)
    s.set(s.shader, {"Base Color": tone})
    return s.bump(s.noise(at, 40, 4), 0.8, 0.05).material


def picture(image, rough=0.7, repeat=None):
    """An image over a surface's whole texture map; with `repeat` in metres it is laid like a pattern."""
    s = Surface("picture", Roughness=rough, Specular=0.2)
    coords = s.node("TexCoord").outputs["UV" if repeat else "Generated"]
    if repeat:
        coords = s.node("VectorMath", {0: coords, 1: (1 / repeat, 1 / repeat, 1)}, operation="MULTIPLY").outputs[0]
    s.set(s.shader, {"Base Color": s.node("TexImage", {"Vector": coords}, image=image).outputs[0]})
    return s.material

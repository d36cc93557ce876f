"""Take the grain out of a path-traced picture.

The renderer gives, beside the picture, what each pixel shows: its own colour (albedo), direction and distance.
Light without the surfaces' colours is smooth, so that is what gets blurred, and only across pixels that lie on the
same surface; then the colours come back, with every thread and leaf as sharp as rendered. Pixels on an edge belong to
neither side and find no partners, so they take the light between their neighbours.
"""
from concurrent.futures import ThreadPoolExecutor

import numpy as np

KERNEL = (1 / 16, 1 / 4, 3 / 8, 1 / 4, 1 / 16)
ROWS = 24


def spread(image, radius):
    """Mean over a square window."""
    for axis in (0, 1):
        pad = [(0, 0)] * image.ndim
        pad[axis] = (radius + 1, radius)
        total = np.cumsum(np.pad(image, pad, mode="edge"), axis=axis, dtype=np.float64)
        n = image.shape[axis]
        span = 2 * radius + 1
        total = np.take(total, range(span, span + n), axis) - np.take(total, range(n), axis)
        image = (total / span).astype(np.float32)
    return image


def _bridged(light, trust):
    """Where trust is low, the light of the trusted pixels around."""
    sure = (trust**2 + 1e-3)[..., None]
    around = spread(light * sure, 1) / spread(sure, 1)
    return light + (around - light) * (1 - trust[..., None])


def _smooth(light, gap, guides, tolerance, workers):
    """One pass over neighbours `gap` pixels apart: the new light and how many partners each pixel found."""
    edge = 2 * gap
    tall, width = light.shape[:2]
    layers = [np.pad(layer, [(edge, edge), (edge, edge)] + [(0, 0)] * (layer.ndim - 2), mode="edge") for layer in (light, *guides)]
    result, weights = np.empty_like(light), np.empty(light.shape[:2], np.float32)

    def rows(top):
        end = min(top + ROWS, tall)

        def seen(j, i):
            return [layer[edge + top + j * gap : edge + end + j * gap, edge + i * gap : edge + i * gap + width] for layer in layers]

        _, depth, brightness, albedo, normal = seen(0, 0)
        far, grain, sky = (part[top:end] for part in tolerance)
        total, weight = np.zeros((end - top, width, 3), np.float32), np.zeros((end - top, width), np.float32)
        for j, kj in zip(range(-2, 3), KERNEL):
            for i, ki in zip(range(-2, 3), KERNEL):
                there = seen(j, i)
                apart = there[3] - albedo
                unlike = np.abs(there[1] - depth) * far + np.abs(there[2] - brightness) * grain + np.einsum("yxc,yxc->yx", apart, apart) * 6
                facing = np.maximum(np.einsum("yxc,yxc->yx", there[4], normal), sky) ** 3
                facing *= facing
                facing *= facing
                w = np.exp(-unlike) * facing * facing * np.float32(ki * kj)
                total += there[0] * w[..., None]
                weight += w
        result[top:end], weights[top:end] = total / np.maximum(weight, 1e-6)[..., None], weight

    list(workers.map(rows, range(0, tall, ROWS)))
    return result, weights


def denoise(colour, albedo, normal, depth, passes=5, threads=4):
    # Never quite black, so that dark things and lamps divide as steadily as everything else.
    albedo = (np.clip(albedo, 0, 1) * 0.94 + 0.06).astype(np.float32)
    light = np.log1p(np.clip(colour, 0, 60) / albedo).astype(np.float32)
    length = np.linalg.norm(normal, axis=2, keepdims=True)
    normal = np.where(length > 0.1, normal / np.maximum(length, 1e-3), 0).astype(np.float32)
    sky = (length[..., 0] <= 0.1).astype(np.float32)
    # How grainy each place is, from the difference of each pixel to its surroundings.
    brightness = light.mean(2)
    grain = np.sqrt(np.maximum(spread(brightness**2, 3) - spread(brightness, 3) ** 2, 0)) + 0.01
    depth = np.log(np.clip(depth, 0.05, 1e4)).astype(np.float32)
    slope = (np.abs(np.gradient(depth)[0]) + np.abs(np.gradient(depth)[1]) + 0.002).astype(np.float32)
    partners = None
    with ThreadPoolExecutor(threads) as workers:
        for step in range(passes):
            gap = 2**step
            guides = (depth, spread(light.mean(2), 1), albedo, normal)
            tolerance = (1 / (slope * gap * 2.5 + 1e-4), 1.6**step / (grain * 1.3), sky)
            light, weight = _smooth(light, gap, guides, tolerance, workers)
            if partners is None:
                partners = np.clip((weight / KERNEL[2] ** 2 - 1) / 1.6, 0, 1)
    return np.expm1(_bridged(light, partners)) * albedo

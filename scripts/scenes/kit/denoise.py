"""Take the grain out of a path-traced picture.

The renderer gives, beside the picture, what each pixel shows: its own colour (albedo), direction and distance.
Light without the surfaces' colours is smooth, so that is what gets blurred, and only across pixels that lie on the
same surface; then the colours come back, with every thread and leaf as sharp as rendered.
"""
import numpy as np

KERNEL = (1 / 16, 1 / 4, 3 / 8, 1 / 4, 1 / 16)


def _shifted(image, dy, dx):
    h, w = image.shape[:2]
    rows = np.clip(np.arange(h) + dy, 0, h - 1)
    cols = np.clip(np.arange(w) + dx, 0, w - 1)
    return image[rows][:, cols]


def _spread(image, radius):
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


def denoise(colour, albedo, normal, depth, passes=5, strength=1.0):
    albedo = np.where(albedo.max(2, keepdims=True) < 0.02, 1, np.clip(albedo, 0.02, None)).astype(np.float32)
    light = np.log1p(np.clip(colour, 0, 60) / albedo)
    length = np.linalg.norm(normal, axis=2, keepdims=True)
    normal = np.where(length > 0.1, normal / np.maximum(length, 1e-3), 0).astype(np.float32)
    sky = length[..., 0] <= 0.1
    # How grainy each place is, from the difference of each pixel to its surroundings.
    brightness = light.mean(2)
    grain = np.sqrt(np.maximum(_spread(brightness**2, 3) - _spread(brightness, 3) ** 2, 0)) + 0.01
    depth = np.log(np.clip(depth, 0.05, 1e4))
    slope = np.abs(np.gradient(depth)[0]) + np.abs(np.gradient(depth)[1]) + 0.002
    for step in range(passes):
        gap = 2**step
        total = np.zeros_like(light)
        weight = np.zeros(light.shape[:2], np.float32)
        brightness = _spread(light.mean(2), 1)
        for j, kj in zip(range(-2, 3), KERNEL):
            for i, ki in zip(range(-2, 3), KERNEL):
                there = _shifted(light, j * gap, i * gap)
                near = np.exp(-np.abs(_shifted(depth, j * gap, i * gap) - depth) / (slope * gap * 2.5 + 1e-4)
                              - np.abs(_shifted(brightness, j * gap, i * gap) - brightness) / (grain * 1.3 * strength / 1.6**step)
                              - ((_shifted(albedo, j * gap, i * gap) - albedo) ** 2).sum(2) * 6)
                facing = np.clip((_shifted(normal, j * gap, i * gap) * normal).sum(2), 0, 1) ** 24
                w = near * np.where(sky, 1, facing) * ki * kj
                total += there * w[..., None]
                weight += w
        light = total / np.maximum(weight, 1e-6)[..., None]
    return np.expm1(light) * albedo

"""Minced meat: many soft crumbs, no two alike. The same in the mixer, the bowl, the wrapper and the pan."""
from kit import *

RAW = ("#E98F7D", "#F2AA99", "#DB7B69", "#EE9C8B", "#F6BBAA")
SEASONED = ("#C96F52", "#D58A6A", "#B95F44", "#CF7C5C", "#DDA380")


def crumb(at, size, colour, rng, lies=True):
    """What lies on a heap has no underside."""
    bit = pebble((0, 0, 0), size, colour, 0)
    bit.points *= rng.uniform(0.84, 1.2, (len(bit.points), 1)) * rng.uniform(0.8, 1.2, 3)
    bit = bit.moved(at, rng.uniform(0, 360, 3))
    if lies:
        a, b, c = (bit.points[[face[k] for face in bit.faces]] for k in range(3))
        up = np.cross(b - a, c - a)[:, 2]
        bit.faces = [face for face, high in zip(bit.faces, up) if high > -0.2 * np.abs(up).max()]
    return bit


def heap_of_mince(count, radius, height_at, size, tones, seed=4):
    """Crumbs all over a round heap; `height_at` tells its height from the distance to its middle, 0 to 1."""
    rng, bits = np.random.default_rng(seed), []
    for i in range(count):
        f, a = math.sqrt((i + 0.5) / count), i * 2.39996 + rng.uniform(-0.15, 0.15)
        at = (radius * f * math.cos(a), radius * f * math.sin(a), height_at(f) + rng.uniform(-0.2, 0.45) * size)
        bits.append(crumb(at, size * rng.uniform(0.8, 1.25), tones[rng.integers(len(tones))], rng))
    return bits

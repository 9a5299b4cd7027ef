"""Thick grains of rice, pressed into a lump, and what is fried with them. Used for the pan and the finished dish."""
from parts import *

GOLDEN = ["#FFF4C2", "#FFEDA4", "#FFF8D6"]  # rice that has taken in egg


def carrot_dice(size=0.05):
    return [dice(size, size * 0.17, "#FF8A2B", top="#FFA94E")]


def sausage_slice(size=0.037):
    return [
        lathe(
            [
                (0, 0),
                (size * 0.9, 0),
                (size, size * 0.12),
                (size, size * 0.6),
                (size * 0.88, size * 0.72),
                (0, size * 0.74),
            ],
            ["#F7866A", "#F7866A", "#D8452B", "#E8553A", "#FF9C80", "#FF9C80"],
            10,
            "gloss",
        )
    ]


def onion_ring(size=0.033):
    """A slice of spring onion."""
    return [
        lathe(
            [(size * 0.5, 0.0), (size, 0), (size, size * 0.95), (size * 0.5, size * 0.95), (size * 0.5, 0)],
            ["#8CCB55", "#4FAE3A", "#5DBB40", "#D6F2A6", "#8CCB55"],
            8,
            "gloss",
        )
    ]


def grain(at, out, spin, size, top, side, long=1.7, fine=False):
    """The outside of a plump grain of rice that lies on a lump; darker where it touches its neighbours."""
    rows, turns = ((-0.9, 0.6), (0, 1), (0.9, 0.6)), np.radians([-20, 55, 125, 200])
    if fine:
        angles = np.radians(np.linspace(-80, 80, 9))
        rows, turns = list(zip(np.sin(angles), np.cos(angles) ** 0.7)), np.radians(np.linspace(-20, 200, 9))
    out = np.asarray(out, float) / np.linalg.norm(out)
    ahead = np.cross(out, [math.cos(spin), math.sin(spin), 0.3])
    ahead /= np.linalg.norm(ahead)
    across = np.cross(out, ahead)
    points = np.array(
        [
            at + size * (long * x * ahead + r * (math.cos(a) * across + math.sin(a) * out))
            for x, r in rows
            for a in turns
        ]
    )
    around, last = len(turns), len(points) - len(turns)
    faces = [
        [k + i, k + i + 1, k + i + 1 + around, k + i + around]
        for k in range(0, last, around)
        for i in range(around - 1)
    ]
    faces += [list(range(around))[::-1], list(range(last, last + around))]
    return Piece(points, faces, mix(side, top, smooth_step(0.5 + (points - at) @ out / size * 0.7)), "soft")


def lump(radii, count, tones, side, bits=(), seed=4, mess=0.0, size=0.0142, lowest=-1.0, every=6, fine=False):
    """Grains all over a lump; one in `every` so many is one of the `bits` instead, functions that answer pieces."""
    rng, radii = np.random.default_rng(seed), np.asarray(radii, float)
    inner = mix(side, tones[0], 0.45)
    if lowest < 0:
        pieces = [pebble((0, 0, 0), radii * 0.985, inner, 1)]
    else:  # a scoop on a plate has no underside
        pieces = [
            lathe(
                [(radii[0] * math.cos(a) * 0.985, radii[2] * math.sin(a) * 0.985) for a in (0, 0.5, 1.0, math.pi / 2)],
                inner,
                9,
            )
        ]
        pieces[0].faces = [face for face in pieces[0].faces if len(face) < 5]
    for i in range(count):
        z = 1 - (1 - lowest) * (i + 0.5) / count
        way = np.array([math.sqrt(1 - z * z) * math.cos(i * 2.39996), math.sqrt(1 - z * z) * math.sin(i * 2.39996), z])
        out = way / radii
        out /= np.linalg.norm(out)
        at = way * radii * (1 + mess * rng.uniform(-0.3, 1))
        if bits and i % every == 1:
            tilt = np.array(Vector(out).to_track_quat("Z", "Y").to_euler()) * 180 / math.pi
            pieces += moved(bits[i // every % len(bits)](), at - out * 0.008, tilt)
        else:
            pieces.append(grain(at, out, rng.uniform(0, 6.28), size, tones[i % len(tones)], side, fine=fine))
    return pieces


def egg_bit(size=0.029):
    bit = lathe(
        [(size, -0.006), (size * 0.86, 0.011), (size * 0.42, 0.021), (0, 0.022)],
        ["#F5A81A", "#FFC21F", "#FFCF3E", "#FFD75A"],
        9,
        "gloss",
    )
    bit.points *= [1.2, 0.9, 1]
    return [bit]

"""Pork belly, raw and boiled, and a rack of ribs."""
from food import *

SKIN, FAT, MEAT = "#E89A62", "#FFE9DA", "#F0707A"


def stripes(high, colours=(MEAT, FAT, MEAT, FAT, SKIN)):
    """Colours by height, from the bottom up: `high` from 0 to 1."""
    edges = (0.2, 0.36, 0.62, 0.88)
    tone = np.broadcast_to(rgb(colours[0]), (*np.shape(high), 3)).copy()
    for edge, colour in zip(edges, colours[1:]):
        tone = tone + (rgb(colour) - tone) * smooth_step((high - edge) * 30)[..., None]
    return tone


def layered(size, round_by, layers, waves=0.0035, around=44, finish="gloss"):
    """A block in sharp stripes. `layers` from the bottom up: (upper edge from 0 to 1, colour)."""
    wide, deep, high = size
    flat = np.array(round_rect(wide, deep, round_by * 1.6, 3))
    line = np.vstack([flat, flat[:1]])
    way = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(line, axis=0), axis=1))])
    steps = np.linspace(0, way[-1], around, endpoint=False)  # even points, so that the stripes may sway
    flat = np.column_stack([np.interp(steps, way, line[:, i]) for i in (0, 1)])
    out = flat / np.linalg.norm(flat, axis=1, keepdims=True)
    arc = [(round_by * (1 - math.sin(a)), round_by * (1 - math.cos(a))) for a in np.linspace(0, math.pi / 2, 3)]
    rings = [(inset, z, layers[0][1]) for inset, z in [(2 * round_by, 0), *arc]]
    for (edge, colour), (_, above) in zip(layers, layers[1:]):
        rings += [(0, edge * high - 0.0006, colour), (0, edge * high + 0.0006, above)]
    rings += [(inset, high - z, layers[-1][1]) for inset, z in [*arc[::-1], (2 * round_by, 0)]]
    points = []
    for inset, z, _ in rings:
        sway = waves * np.sin(steps * 55 + z * 90) * (round_by < z < high - round_by)
        points.append(np.column_stack([flat - out * inset, z + sway]))
    return loft(points, [colour for _, _, colour in rings], finish)


def pork():
    """Pork belly, its skin on top. Closed skin."""
    return [layered((0.25, 0.17, 0.11), 0.014, [(0.2, MEAT), (0.36, FAT), (0.62, MEAT), (0.88, FAT), (1, SKIN)])]


def pork_inside():
    def paint(x, y):
        return stripes(0.5 + 0.5 * y + 0.03 * np.sin(x * 5))

    return picture("pork_inside", 256, paint)


BOILED = [(0.18, "#F6C9B8"), (0.36, "#FFF3E8"), (0.6, "#F3BFAE"), (0.86, "#FFF3E8"), (1, "#E9C79A")]
SLICES, THICK = 8, 0.022


def boiled_slice(wide=0.22, high=0.12, corner=0.016, columns=5):
    """Its rim and its faces are pieces of their own, so that slices side by side look like one block."""
    levels = [(z, BOILED[0][1]) for z in (0, 0.3 * corner, corner)]
    for (edge, colour), (_, above) in zip(BOILED, BOILED[1:]):
        levels += [(edge * high - 0.0005, colour), (edge * high + 0.0005, above)]
    levels += [(high - z, BOILED[-1][1]) for z in (corner, 0.3 * corner, 0)]
    points, colours, n = [], [], columns + 1
    for z, colour in levels:
        off = corner - min(z, high - z, corner)  # the corners are round
        half = wide / 2 - corner + math.sqrt(corner**2 - off**2)
        for x in np.linspace(-half, half, n):
            sway = 0.003 * math.sin(x * 50 + z * 90) * (corner < z < high - corner)
            points.append((x, z + sway))
            colours.append(rgb(colour))
    points, colours, last = np.array(points), np.array(colours), len(levels) - 1
    face = [[k * n + i, k * n + i + 1, k * n + n + i + 1, k * n + n + i] for k in range(last) for i in range(columns)]
    rim = [*range(n), *[k * n + n - 1 for k in range(1, last + 1)]]
    rim += [*range(last * n + n - 2, last * n - 1, -1), *[k * n for k in range(last - 1, 0, -1)]]
    flat = lambda y, of=slice(None): np.column_stack([points[of, 0], np.full(len(points[of]), y), points[of, 1]])
    around = len(rim)
    edge = [[i, around + i, around + (i + 1) % around, (i + 1) % around] for i in range(around)]
    return [
        Piece(flat(-THICK / 2), face, colours, "gloss"),
        Piece(flat(THICK / 2), [f[::-1] for f in face], colours, "gloss"),
        Piece(np.vstack([flat(-THICK / 2, rim), flat(THICK / 2, rim)]), edge, np.tile(colours[rim], (2, 1)), "gloss"),
    ]


def boiled_pork(s):
    """Pale belly in eight slices, the nearest to the child first. Before the knife comes one sees a whole block."""
    for i in range(SLICES):
        s.add(f"boiled_slice_{i}", boiled_slice(), (0, (SLICES / 2 - 0.5 - i) * THICK, 0), loose=True)


RIBS, WIDE = 6, 0.056


def rib(i):
    """One rib with its meat; it lies along y, and its bone looks out at both ends. Its cut sides are pieces of their own:
    the rack looks whole before the knife comes."""
    at = (RIBS / 2 - 0.5 - i) * WIDE
    loop = np.array(round_rect(0.17, 0.06, 0.026, 3))
    n, columns = len(loop), np.linspace(-WIDE / 2, WIDE / 2, 7)
    high = 1 + 0.16 * np.cos(columns / WIDE * 2 * math.pi)  # over its bone
    points = np.array([(x, y, 0.034 + z * (h if z > 0 else 1)) for x, h in zip(columns, high) for y, z in loop])

    def lean(p):
        fat = np.sin((p[:, 0] + at) * 42 + 1.5 * np.sin(p[:, 1] * 33)) * np.sin(p[:, 1] * 38 + (p[:, 0] + at) * 25)
        return mix("#E4596A", "#FFB9AE", 0.8 * smooth_step(1.5 * fat - 0.35))

    around = [
        [k * n + j, k * n + (j + 1) % n, k * n + n + (j + 1) % n, k * n + n + j] for k in range(6) for j in range(n)
    ]
    pieces = [Piece(points, around, lean(points), "gloss")]
    for k, face in ((0, list(range(n))[::-1]), (6, list(range(n)))):
        pieces.append(Piece(points[k * n : k * n + n], [face], "#D9485C", "gloss"))
    bones = [
        sweep([(0, 0.07 * s, 0.036), (0, 0.112 * s, 0.037)], [0.0125, 0.0115], "#FFF6E2", 6, finish="soft")
        for s in (1, -1)
    ]
    knobs = [
        pebble((0.006 * k, 0.117 * s, 0.037), 0.0115, "#FFFBEE", 0, finish="soft") for s in (1, -1) for k in (1, -1)
    ]
    return [*pieces, *bones, *knobs]


def ribs(s):
    """A rack in six parts, from the child's left to its right."""
    for i in range(RIBS):
        s.add(f"rib_{i}", rib(i), ((RIBS / 2 - 0.5 - i) * WIDE, 0, 0), loose=True)


FILES = {"pork": Whole(pork, inside=[pork_inside]), "boiled_pork": boiled_pork, "ribs": ribs}

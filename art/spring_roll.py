"""A spring roll, lying along x around its middle. For the kitchen, where the game browns it, and for the finished dish."""
from parts import *

RAW = ("#F9E5BB", "#FFF1D0", "#E2BC82")  # its skin; where that stands out; in its creases
GOLDEN = ("#E5983C", "#F8BE66", "#B3621F")
LONG, THICK = 0.152, 0.031  # thick is the radius
STEP = 0.17  # of the radius: so far stands the wrapper's outer edge above what lies below it
BLISTER = 0.0042
SLANT = 0.75  # of a cut


def spring_roll(tones, around=16, rows=9, is_cut=False, fried=1.0):
    """The wrapper's edge runs along the upper side, its ends are folded in. If it is cut, the half at -x is left.
    The shape `fried` lets blisters rise; `fried` here is how many there are already."""
    skin, light, crease = (rgb(c) for c in tones)
    last = LONG / 2
    folded = np.array([last - 0.001, last - 0.006, last - 0.015])
    along = np.concatenate([-folded[:2], np.linspace(-folded[2], 0 if is_cut else folded[2], rows)])
    if not is_cut:
        along = np.concatenate([along, folded[1::-1]])
    plump = 0.94 + 0.07 * np.cos(np.pi * along / LONG)  # the filling is thickest in the middle
    plump *= np.interp(np.abs(along), folded[::-1], [1, 0.95, 0.78])

    n = around + 1
    x, f = np.repeat(along, n), np.tile(
        np.arange(n) / around, len(along)
    )  # f: once round, from below the edge to its top
    edge = math.radians(84) - 0.5 * (1 - (2 * x / LONG) ** 2)
    a = edge - 2 * np.pi * f
    r = THICK * np.repeat(plump, n) * (1 - STEP * (1 - smooth_step(f * 1.15)))
    bumps = smooth_step(2.4 * np.sin(x * 211 + 5 * np.sin(3 * a)) * np.sin(4 * a + x * 97) - 0.2)
    bumps *= np.sin(np.pi * f) ** 0.3 * (np.abs(x) < folded[1]) * (x < (-0.02 if is_cut else last))

    def skin_of(r):
        points = np.column_stack([x, -r * np.cos(a), r * np.sin(a)])
        if is_cut:
            points[:, 0] -= SLANT * points[:, 2] * np.clip(1 + x / folded[2], 0, 1)
        return points

    points, blistered = skin_of(r + fried * BLISTER * bumps), skin_of(r + BLISTER * bumps)
    tone = skin + (light - skin) * np.clip(smooth_step((f - 0.82) * 8) + 0.6 * bumps, 0, 1)[:, None]
    tone = tone + (crease - tone) * 0.85 * np.clip(1.5 - 9 * f, 0, 1)[:, None]
    faces = [
        [i * n + k, i * n + k + 1, (i + 1) * n + k + 1, (i + 1) * n + k]
        for i in range(len(along) - 1)
        for k in range(around)
    ]
    keys = {} if fried else {"fried": blistered}
    pieces = [Piece(points, faces, tone, "gloss", keys=keys)]

    # pieces of their own, or their edges would look soft
    rows = len(along)
    step = [[i, i + 1, rows + i + 1, rows + i] for i in range(rows - 1)]
    pieces.append(Piece(np.vstack([points[::n], points[n - 1 :: n]]), step, light, "gloss"))
    end = [(1, 0, light), (0.55, 0.0005, skin), (0.35, -0.002, mix(skin, crease, 0.5))]
    pieces.append(close(points[:n], (-1, 0, 0), end))
    if is_cut:
        pieces += cut_face(points[-n:], light)
    else:
        pieces.append(close(points[-n:], (1, 0, 0), end))
    return pieces


def close(rim, out, rings):
    """A face over an open end, as rings: how wide, how far out, their colour."""
    middle, n = rim[:-1].mean(0), len(rim)
    points = np.vstack([middle + (rim - middle) * size + np.array(out) * far for size, far, _ in rings])
    faces = [
        [i * n + k, i * n + k + 1, (i + 1) * n + k + 1, (i + 1) * n + k]
        for i in range(len(rings) - 1)
        for k in range(n - 1)
    ]
    faces.append([(len(rings) - 1) * n + k for k in range(n)])
    if out[0] < 0:
        faces = [face[::-1] for face in faces]
    return Piece(points, faces, np.repeat([rgb(c) for _, _, c in rings], n, axis=0), "gloss")


def cut_face(rim, light):
    """One looks onto meat, carrot and spring onion."""
    out = np.array((1, 0, SLANT)) / math.hypot(1, SLANT)
    meat = "#C4614A"
    face = close(rim, out, [(1, 0, light), (0.85, 0, light), (0.8, -0.002, meat)])
    bits = []
    for i, colour in enumerate(("#FF8A2B", "#7CCB45", "#DF8D74", "#FF8A2B", "#7CCB45", "#DF8D74")):
        r, b = 0.0215 * math.sqrt((i + 0.3) / 6), i * 2.4
        at = np.array((-SLANT * r * math.sin(b), r * math.cos(b), r * math.sin(b))) + out * 0.003
        bits.append(pebble(at, (0.0045, 0.0075, 0.006), colour, 0, (0, -37, 0), "gloss"))
    return [face, *bits]

from food import *

CABBAGE, LETTUCE = ("#8CC95A", "#D3EDA0", "#F7FBE4"), ("#4FA838", "#8ED851", "#DDF3B2")


def leaf_at(a, b, swell=0.0, wave=1.0):
    """A point of a leaf that hugs the head: `a` across and `b` up, from -1 to 1."""
    r = 0.108 + swell + 0.016 * smooth_step(abs(a) * 1.6 - 0.7) * wave + 0.022 * smooth_step(b * 2.2 - 1.1) * wave
    r += 0.0055 * math.sin(a * 11 + b * 3) * (abs(a) > 0.55) * wave
    turn, up = a * 1.05 * (1 - 0.25 * b * b), -0.62 + 0.95 * (b + 1) * 0.78
    return (r * math.cos(up) * math.cos(turn), r * math.cos(up) * math.sin(turn), 0.092 + r * math.sin(up) * 0.92)


def tone(a, b, tones, hollow=False):
    dark, light, vein = tones
    rib = smooth_step((0.11 * (1.25 - b) - abs(a)) * 14)
    side = smooth_step(1 - abs(math.sin((abs(a) * 1.2 - b) * 9)) * 5) * smooth_step(abs(a) * 4) * 0.55
    colour = mix(light, dark, float(smooth_step(abs(a) * 0.8 + b * 0.35 + 0.1)))
    colour = colour + (rgb(vein) - colour) * float(max(rib, side))
    return colour if not hollow else colour + (rgb(vein) - colour) * 0.4


def sheet(at, tones, rows=12, columns=13, thick=0.006):
    """A thin closed leaf through the points at(a, b, lift)."""
    points, colours = [], []
    for hollow in (0, 1):
        for b in np.linspace(-1, 1, rows):
            width = math.sqrt(max(1 - abs(b) ** 3.2 * 0.8, 0.05))
            for a in np.linspace(-1, 1, columns) * width:
                points.append(at(a, b, -thick * hollow))
                colours.append(tone(a, b, tones, hollow))
    n, layer, faces = columns, rows * columns, []
    for k in range(rows - 1):
        for i in range(n - 1):
            outer = [k * n + i, k * n + i + 1, (k + 1) * n + i + 1, (k + 1) * n + i]
            faces += [outer, [layer + p for p in outer[::-1]]]
        for i, way in ((0, 1), (n - 1, -1)):
            faces.append([k * n + i, (k + 1) * n + i, layer + (k + 1) * n + i, layer + k * n + i][::way])
    for i in range(n - 1):
        for k, way in ((0, -1), (rows - 1, 1)):
            faces.append([k * n + i, k * n + i + 1, layer + k * n + i + 1, layer + k * n + i][::-way])
    return Piece(points, faces, np.array(colours), "gloss")


def head(name, tones):
    """
    The heart with four leaves around it, `name_leaf_0` towards the child, the others follow clockwise. The shape key `flat`
    spreads a leaf out where its middle is: as long and wide as the one that is cut.
    """

    def spread(a, b, lift):
        wave = 0.004 * math.sin(a * 8) * abs(a) + 0.003 * math.sin(b * 9 + a * 4) * abs(a)
        return (0.085 + lift + wave, 0.082 * a * (1 + 0.1 * math.sin(b * 13) * abs(a)), 0.1 + 0.125 * b)

    def leaf():
        one = sheet(leaf_at, tones)
        one.keys = {"flat": np.array(sheet(spread, tones).points)}
        return one

    def make(s):
        heart = round_skin((0.094, 0.088), tones[1], 28, 15).moved((0, 0, 0.092))
        x, y, z = heart.points.T
        a = np.arctan2(y, x)
        fold = np.abs(np.sin(a * 2.5 + z * 22))
        heart.colours = mix(tones[2], tones[1], smooth_step(fold * 2.2 - 0.15))
        s.add(f"{name}_heart", [heart], loose=True)
        for k in range(4):
            s.add(f"{name}_leaf_{k}", [leaf()], turn=(0, 0, 90 - 90 * k), loose=True)

    return make


def flat(name, tones):
    """A leaf that lies flat along x, to be cut. Closed skin."""

    def at(a, b, lift):
        bump = 0.005 * math.sin(a * 8) * abs(a) + 0.004 * math.sin(b * 9 + a * 4) * abs(a)
        return (0.15 * b, -0.085 * a * (1 + 0.1 * math.sin(b * 13) * abs(a)), 0.012 + lift * 1.4 + bump)

    def leaf():
        return [sheet(at, tones, 17, 13, 0.008)]

    leaf.__name__ = name
    paint = lambda: picture(name + "_inside", 64, lambda x, y: mix(tones[1], tones[2], smooth_step(0.8 - np.abs(y))))
    paint.__name__ = name + "_inside"
    return Whole(leaf, inside=[paint])


FILES = {
    "cabbage": head("cabbage", CABBAGE),
    "lettuce": head("lettuce", LETTUCE),
    "cabbage_leaf": flat("cabbage_leaf", CABBAGE),
}

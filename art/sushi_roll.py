"""A slice of the sushi roll: a spiral of what was laid on the mat. Used for the roll and for the finished dish."""
from rice import *

SEAWEED = "#2C5142"
RICE = "#FFFBF0"


def spiral(outer, inner, turns, wide, low, high, steps=26):
    """A band of seaweed, as it runs inwards; it stands out of the rice on both sides."""
    points, t = [], np.linspace(0, 1, steps)
    r, a = outer + (inner - outer) * t, 2 * math.pi * turns * t + 2.2
    for z in (low, high):
        for edge in (0, -wide):
            points += [((q + edge) * math.cos(b), (q + edge) * math.sin(b), z) for q, b in zip(r, a)]
    faces = []
    for i in range(steps - 1):
        a0, b0, a1, b1 = i, steps + i, 2 * steps + i, 3 * steps + i
        faces += [[a0, b0, b0 + 1, a0 + 1], [a1, a1 + 1, b1 + 1, b1]]
    return Piece(points, faces, SEAWEED, "soft")


def roll_slice(radius=0.052, thick=0.08, around=18, steps=26):
    """It lies on its cut face."""
    rice = lathe(
        [(0, 0), (radius * 0.96, 0), (radius * 0.96, thick), (radius * 0.5, thick + 0.0015), (0, thick + 0.0015)],
        [RICE, "#F6EBD3", "#F6EBD3", RICE, RICE],
        around,
    )
    # pieces of their own, so that slices side by side look like one roll
    skin = [
        lathe([(radius * 0.9, -0.0012), (radius, 0)], ["#25433B", SEAWEED], around, "gloss"),
        lathe([(radius, 0), (radius, thick)], SEAWEED, around, "gloss"),
        lathe(
            [(radius, thick), (radius * 0.9, thick + 0.0024), (radius * 0.89, thick)],
            [SEAWEED, "#3A6A55", "#25433B"],
            around,
            "gloss",
        ),
    ]
    for part in skin:
        part.faces = [face for face in part.faces if len(face) < 5]
    size = radius / 2.74
    filling = [
        dice((size, size, thick + 0.006), 0.003, colour, (x * radius, y * radius, -0.003), (0, 0, turn))
        for colour, x, y, turn in (
            ("#5BB03C", -0.2, 0.125, 12),
            ("#FA8024", 0.2, 0.135, -8),
            ("#FBC02E", 0.02, -0.22, 40),
        )
    ]
    return [rice, *skin, spiral(radius * 0.93, radius * 0.56, 1.3, 0.0042, -0.002, thick + 0.0036, steps), *filling]

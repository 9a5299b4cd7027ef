from food import *

PLACES = ((-0.18, 0), (0, 0), (0.18, 0))
RADIUS, THICK = 0.05, 0.031


def ring_of_dough(s):
    """Raw and flat: the oven lets it rise, `_Degree` browns it. Its pivot is its ground."""
    a, b = np.meshgrid(
        np.linspace(0, 2 * np.pi, 28, endpoint=False), np.linspace(0, 2 * np.pi, 12, endpoint=False), indexing="ij"
    )
    points = np.column_stack(
        [
            ((RADIUS + THICK * np.cos(b)) * np.cos(a)).ravel(),
            ((RADIUS + THICK * np.cos(b)) * np.sin(a)).ravel(),
            (THICK * 0.86 * (1 + np.sin(b))).ravel(),
        ]
    )
    faces = [
        [i * 12 + j, (i + 1) % 28 * 12 + j, (i + 1) % 28 * 12 + (j + 1) % 12, i * 12 + (j + 1) % 12]
        for i in range(28)
        for j in range(12)
    ]
    piece = Piece(points, faces, "#F6D88E", "soft")
    piece.colours = mix("#E3B65E", "#F6D88E", smooth_step(points[:, 2] / (1.6 * THICK)))
    s.add("doughnut", [piece], loose=True)


def ring_mould(s):
    """A tin with three hollows; a ring lies in each `ring_mould_place`."""
    tin = [
        lathe(
            [
                (0.088, 0.026),
                (0.084, 0.03),
                (0.078, 0.026),
                (0.07, 0.008),
                (0.05, 0.003),
                (0.03, 0.008),
                (0.02, 0.024),
                (0.012, 0.028),
                (0, 0.028),
            ],
            ["#7C8DAE"] * 3 + ["#4E5D7A"] * 3 + ["#7C8DAE"] * 3,
            32,
            "metal",
        ).moved((x, y, 0))
        for x, y in PLACES
    ]
    frame = cookie(round_rect(0.585, 0.225, 0.07, 6), 0.022, 0.008, "#5B6A85", "metal", 2)
    s.add("ring_mould", [frame, *tin], loose=True)
    s.chain("ring_mould_place", [(x, y, 0.005) for x, y in PLACES], under="ring_mould")


FILES = {"doughnut": ring_of_dough, "ring_mould": ring_mould}

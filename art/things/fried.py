"""What goes into hot oil and comes out golden. The game browns it: here it is raw."""
from food import *
from spring_roll import RAW, THICK, spring_roll as rolled
from things.bread import toasted_corn


def spring_roll(s):
    s.add("spring_roll", moved(rolled(RAW, fried=0), (0, 0, THICK)), loose=True)


def corn_chip(s):
    """A sixth of the flat bread, as the board cuts it: its tip points to the child."""
    far, turns = np.array([0.006, 0.04, 0.075, 0.11, 0.14, 0.16, 0.168]), np.radians(np.linspace(61, 119, 7))
    high = (0.029, 0.031, 0.031, 0.031, 0.03, 0.026, 0.018)
    top = np.array([(r * math.cos(a), r * math.sin(a), z) for r, z in zip(far, high) for a in turns])
    n, rows = len(turns), len(far)
    below, layer = top * [1, 1, 0], len(top)
    faces = [
        [k * n + i, k * n + n + i, k * n + n + i + 1, k * n + i + 1] for k in range(rows - 1) for i in range(n - 1)
    ]
    faces += [[layer + p for p in face[::-1]] for face in faces]
    rim = [k * n for k in range(rows)] + [(rows - 1) * n + i for i in range(1, n)]
    rim += [k * n + n - 1 for k in range(rows - 2, -1, -1)] + [i for i in range(n - 2, 0, -1)]
    faces += [[b, a, layer + a, layer + b] for a, b in zip(rim, rim[1:] + rim[:1])]
    chip = Piece(np.vstack([top, below]), faces, toasted_corn(np.vstack([top, below])), "soft")
    s.add("corn_chip", [chip.moved((0, -0.04, 0), size=0.5)], loose=True)


FILES = {"spring_roll": spring_roll, "corn_chip": corn_chip}

"""What lies in the bowl of corn chips, in parts: a child puts it there one by one. It stands in the same places."""
from food import *
from things.corn_chips import chips_bowl


def chips_parts(s):
    """Two heaps of chips, three bits of pepper; the olives as they come, nearer to each other."""
    kept, add = {}, s.add
    s.add = lambda name, pieces, *more, **how: kept.setdefault(name, pieces)
    chips_bowl(s)
    s.add = add
    heaps = ([], [])
    for chip in kept["chips"]:
        heaps[int(chip.points[:, 0].mean() < 0)].append(chip)
    parts = [(f"chips_heap_{i}", heap) for i, heap in enumerate(heaps)]
    near = [(-0.03, -0.045), (0.034, -0.05), (0.03, 0.045), (-0.034, 0.05)]
    olives = [o.moved((x, y, 0) - o.points.mean(0)) for o, (x, y) in zip(kept["chips_olives"], near)]
    parts += [("chips_loose_olives", olives)]
    parts += [(f"chips_pepper_{i}", [bit]) for i, bit in enumerate(kept["chips_pepper"])]
    for name, pieces in parts:
        spots = np.vstack([piece.points for piece in pieces])
        low = np.array([*(spots.min(0) + spots.max(0))[:2] / 2, spots[:, 2].min()])
        s.add(name, moved(pieces, -low), low, loose=True)


FILES = {"chips_parts": chips_parts}

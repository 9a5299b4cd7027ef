"""Flat food that the game folds and rolls: closed meshes of an even grid."""
from food import *


def pork_sheet(s):
    """A pale slice, its layers along x. It is rolled up from one end."""
    bands = np.array([0, 0.16, 0.2, 0.36, 0.42, 0.62, 0.68, 0.84, 0.9, 1.0])
    tones = np.array(
        [rgb(c) for c in ["#F2B7A2"] * 2 + ["#FFF3E8"] * 2 + ["#EE9F8C"] * 2 + ["#FFF3E8"] * 2 + ["#E9C79A"] * 2]
    )

    def layers_(p):
        f = p[:, 1] / 0.125 + 0.5 + 0.025 * np.sin(p[:, 0] * 40)
        return np.column_stack([np.interp(f, bands, tones[:, k]) for k in range(3)])

    s.add("pork_sheet", [sheet(0.28, 0.125, 0.0095, 44, 15, layers_, finish="gloss")], loose=True)


def half_pork_roll(s):
    """What the slice becomes: rolled up, cut through and put on end."""
    s.add("half_pork_roll", half_roll(), loose=True)


def pancake(s):
    s.add("pancake", [sheet(0.25, 0.25, 0.007, 27, 21, toasted("#FBDDA2", "#D99548"), 1.0)], loose=True)


def wrapper(s):
    """For spring rolls: nearly square, pale, a little browner along its edge, which one sees when it is folded."""

    def colours(p):
        rim = np.maximum(np.abs(p[:, 0]), np.abs(p[:, 1])) / 0.135
        return mix(toasted("#FBE9C4", "#EBC88C", 2)(p), "#DDB070", smooth_step((rim - 0.9) * 9))

    s.add("wrapper", [sheet(0.27, 0.27, 0.006, 23, 29, colours, 0.22)], loose=True)


FILES = {"pork_sheet": pork_sheet, "half_pork_roll": half_pork_roll, "pancake": pancake, "wrapper": wrapper}

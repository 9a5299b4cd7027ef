#!/usr/bin/python3
"""Does a recogniser understand the English lines?   check_en.py [KEY ...]
It is an old one that mishears half of such short calls, and more of a child-sized voice: use the total to compare
settings, and listen to the lines it gets wholly wrong."""
import os, re, subprocess, sys, tempfile
from concurrent.futures import ThreadPoolExecutor
import tables


def words(t):
    return re.sub(r"[^a-z' ]", " ", t.lower()).split()


def errors(r, h):
    d = list(range(len(h) + 1))
    for i, a in enumerate(r, 1):
        p, d[0] = d[0], i
        for j, b in enumerate(h, 1):
            p, d[j] = d[j], min(d[j] + 1, d[j - 1] + 1, p + (a != b))
    return d[-1]


def hear(f):
    with tempfile.TemporaryDirectory() as t:
        subprocess.run(
            ["sox", "-D", f, "-r", "16000", "-c", "1", "-b", "16", t + "/a.wav", "pad", "0.4", "0.4", "norm", "-3"],
            check=True,
            stderr=subprocess.DEVNULL,
        )
        return " ".join(
            subprocess.run(
                ["pocketsphinx_continuous", "-infile", t + "/a.wav", "-logfn", "/dev/null"],
                capture_output=True,
                text=True,
            ).stdout.split()
        )


if __name__ == "__main__":
    rows = [l for l in tables.lines() if (l.key in sys.argv if sys.argv[1:] else l.who == "pobbi")]
    e = n = 0
    with ThreadPoolExecutor() as ex:
        for l, h in zip(rows, ex.map(lambda l: hear(tables.spoken("en", l)), rows)):
            k = errors(words(l.en), words(h))
            e += k
            n += len(words(l.en))
            print(f"{l.key:6s} {k}/{len(words(l.en))}  {l.en}  ->  {h}")
    print(f"word errors {e}/{n} = {100 * e / n:.0f} %")

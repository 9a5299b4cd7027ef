#!/usr/bin/python3
"""Writes KEYS.md, the list for whoever plays the sounds, from the tables and the files."""
import os, struct, sys

sys.dont_write_bytecode = True
import tables


def seconds(path):
    """length of an Ogg Vorbis file: the position of its last page"""
    if not os.path.exists(path):
        return None
    b = open(path, "rb").read()
    rate = struct.unpack_from("<I", b, b.index(b"\x01vorbis") + 12)[0]
    return struct.unpack_from("<q", b, b.rindex(b"OggS") + 6)[0] / rate


def show(paths, most):
    s = [x for x in map(seconds, paths) if x]
    return f"{max(s):.1f}" if s else f"≤ {most:g}"


out = [
    """# Every sound and when it is heard

Made by `keys.py` from `effects.tsv` and `lines.tsv`; don't edit it here.

- Effects: "audio/sfx/KEY" is `resources/sound/sfx/KEY.ogg`. With several takes there are also `KEY~2.ogg`, `KEY~3.ogg`: play any one.
- Lines: "audio/voice/$/KEY" is `resources/sound/voice/en/KEY.ogg` and `voice/zh/KEY.ogg`; tips for downloads lie in `resources/DownloadTipSound/`. All last less than 3 s.
- Everything is made to be played at volume 1.
"""
]
out += ["# Music\n", "| file in `resources/sound/music/` | what | s |", "| --- | --- | --- |"]
out += [f"| `{n}.ogg`, looped | {w} | {show([f'{tables.OUT}/music/{n}.ogg'], 60)} |" for n, w in tables.MUSIC.items()]
out += ["\n# Effects"]
for e in tables.effects(True):
    if isinstance(e, str):
        out += [f"\n**{e}**\n", "| key | heard when | s | takes |", "| --- | --- | --- | --- |"]
    else:
        out += [
            f"| {e.key} | {e.heard} | {show(tables.files(e), e.most)}{' loop' if e.kind.startswith(('loop', 'flow')) else ''} | {e.takes if e.takes > 1 else ''} |"
        ]
out += ["\n# Lines"]
for l in tables.lines(True):
    if isinstance(l, str):
        out += [
            f"\n**{l}**\n",
            "| key | said when | English | Chinese | by | s en, zh |",
            "| --- | --- | --- | --- | --- | --- |",
        ]
    else:
        out += [
            f"| {l.key} | {l.heard} | {l.en} | {l.zh} | {l.who} | {', '.join(show([tables.spoken(g, l)], 3) for g in ('en', 'zh'))} |"
        ]
open(f"{tables.HERE}/KEYS.md", "w", encoding="utf8").write("\n".join(out) + "\n")

# subtitles, for whoever wants to read what is said
subtitles = [f"{l.key}\t{l.en} {l.zh}" for l in tables.lines()]
open(f"{tables.OUT}/../audiomaster-subtitles.txt", "w", encoding="utf8").write("\n".join(subtitles) + "\n")

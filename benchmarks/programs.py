#!/usr/bin/env python3
"""Measures the finished programs and prints a line for each edition:

- the time from the start of the program until something is painted (the median of ten starts)
- how much of a processor core the first screen, the lobby and a table use while the player does nothing
- the memory that the program uses on the first screen and at a table

The arguments are the folders of one or more release builds. The builds are measured alternately, so that changes of
the machine's load affect all of them. The program needs an X screen of 1280 x 900 (xvfb-run provides one) and xdotool.
No other server may be running:

    xvfb-run -s "-screen 0 1280x900x24" benchmarks/programs.py build/release [OTHER BUILD...]
        [--edition NAME] [--pictures FOLDER]
"""
import argparse
import ctypes
import os
import statistics
import subprocess
import sys
import tempfile
import time

EDITIONS = ("okey", "101", "gin", "rummy500", "pisti")
STARTS = 10
SECONDS_AT_REST = 10
SCREEN = 1280, 900
# Places in the window: the button that signs a guest in, and the close buttons of the panels that open afterwards.
LANDSCAPE = (810, 612), ((1199, 46),)
YUZBIR = (810, 612), ((1166, 84),)
PISTI = (240, 406), ((416, 295), (375, 37))

# Something is painted if the middle of the screen is brighter than this on average. 0 is black and 255 is white.
NEARLY_BLACK = 24
WATCHED = 160
ALL_PLANES, Z_PIXMAP = ctypes.c_ulong(-1), 2


class Picture(ctypes.Structure):
    """The first fields of XImage, in which Xlib returns a part of the screen."""
    _fields_ = [("width", ctypes.c_int), ("height", ctypes.c_int), ("offset", ctypes.c_int), ("format", ctypes.c_int),
                ("data", ctypes.POINTER(ctypes.c_ubyte))]


class Screen:
    """Checks whether something is painted in the middle of the screen."""

    def __init__(self):
        self.x11 = ctypes.CDLL("libX11.so.6")
        self.x11.XOpenDisplay.restype = ctypes.c_void_p
        self.x11.XGetImage.restype = ctypes.POINTER(Picture)
        self.display = ctypes.c_void_p(self.x11.XOpenDisplay(None))
        if not self.display:
            sys.exit("There is no X screen.")
        self.root = ctypes.c_ulong(self.x11.XDefaultRootWindow(self.display))

    def is_painted(self):
        left, top = ((side - WATCHED) // 2 for side in SCREEN)
        picture = self.x11.XGetImage(self.display, self.root, left, top, WATCHED, WATCHED, ALL_PLANES, Z_PIXMAP)
        pixels = ctypes.string_at(picture.contents.data, 4 * WATCHED * WATCHED)[::97]
        self.x11.XDestroyImage(picture)
        return sum(pixels) > NEARLY_BLACK * len(pixels)

    def wait_until_painted(self, painted=True):
        while self.is_painted() != painted:
            time.sleep(0.002)


def start(build, edition, home):
    return subprocess.Popen([f"{build}/masa-{edition}"], stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL,
                            env=os.environ | {"HOME": home, "XDG_DATA_HOME": home, "SDL_AUDIODRIVER": "dummy"})


def end(process):
    process.terminate()
    process.wait()


def time_to_picture(screen, build, edition):
    with tempfile.TemporaryDirectory() as home:
        screen.wait_until_painted(False)
        began = time.monotonic()
        client = start(build, edition, home)
        screen.wait_until_painted()
        took = time.monotonic() - began
        time.sleep(0.5)
        end(client)
    return took * 1000


def seconds_of_core(process):
    fields = open(f"/proc/{process.pid}/stat").read().rsplit(")", 1)[1].split()
    return (int(fields[11]) + int(fields[12])) / os.sysconf("SC_CLK_TCK")


def share_at_rest(process):
    before = seconds_of_core(process)
    time.sleep(SECONDS_AT_REST)
    return (seconds_of_core(process) - before) / SECONDS_AT_REST


def megabytes(process):
    lines = open(f"/proc/{process.pid}/smaps_rollup").read().splitlines()
    return next(int(line.split()[1]) for line in lines if line.startswith("Pss:")) / 1024


def at_rest(build, edition, home, pictures):
    """Measures a client that does nothing. Returns its share of a processor core on the first screen, in the lobby and
    at a table, and then its memory on the first screen and at the table."""
    server = subprocess.Popen([f"{build}/masa-server", "--edition", edition, "--data", "none"], text=True,
                              stdin=subprocess.PIPE, stdout=subprocess.DEVNULL)
    client = start(build, edition, home)
    guest, closing = {"101": YUZBIR, "pisti": PISTI}.get(edition, LANDSCAPE)

    def tell(command):
        server.stdin.write(command + "\n")
        server.stdin.flush()
        time.sleep(1)

    def tap(place):
        subprocess.run(["xdotool", "search", "--onlyvisible", "--class", "masa", "mousemove", "--window", "%1",
                        *map(str, place), "sleep", "0.1", "mousedown", "1", "sleep", "0.15", "mouseup", "1",
                        "sleep", "0.5"], check=True)

    def measure(place):
        if pictures:  # the folder for screenshots of the measured screens
            name = f"{edition}-{place}-{os.path.abspath(build).replace('/', '-')}.png"
            subprocess.run(["import", "-window", "root", f"{pictures}/{name}"], check=False)
        return share_at_rest(client)

    time.sleep(6)
    first, memory_first = measure("first"), megabytes(client)
    tap(guest)
    time.sleep(6)
    for place in closing:
        tap(place)
    lobby = measure("lobby")
    tell("pace 3600000")
    tell("tour last")
    time.sleep(15)
    table, memory_table = measure("table"), megabytes(client)
    end(client)
    end(server)
    return first, lobby, table, memory_first, memory_table


def main():
    arguments = argparse.ArgumentParser()
    arguments.add_argument("builds", nargs="*", default=["build/release"])
    arguments.add_argument("--edition", choices=EDITIONS)
    arguments.add_argument("--pictures")
    given = arguments.parse_args()
    screen = Screen()
    print(f"{'':10}{'painted':>10}{'first screen':>14}{'lobby':>8}{'table':>8}{'memory, first':>15}{'table':>8}")
    for edition in [given.edition] if given.edition else EDITIONS:
        starts = {build: [] for build in given.builds}
        for _ in range(STARTS):
            for build in given.builds:
                starts[build].append(time_to_picture(screen, build, edition))
        for build in given.builds:
            with tempfile.TemporaryDirectory() as home:
                first, lobby, table, memory_first, memory_table = at_rest(build, edition, home, given.pictures)
            print(f"{edition:10}{statistics.median(starts[build]):>7.0f} ms{first:>13.1%}{lobby:>9.1%}{table:>8.1%}"
                  f"{memory_first:>12.0f} MB{memory_table:>5.0f} MB   {build}", flush=True)


if __name__ == "__main__":
    main()

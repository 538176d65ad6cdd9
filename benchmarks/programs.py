#!/usr/bin/env python3
"""What players feel of the finished programs, an edition a line: how long a start takes until the window is
there (the median of ten), and what a table takes of a core and of memory while nobody moves.

Takes the folder of a release build; needs an X screen of 1280 x 800 (xvfb-run gives one) and xdotool, and no server
that runs already:  xvfb-run -s "-screen 0 1280x800x24" benchmarks/programs.py build/release
"""
import ctypes
import os
import statistics
import subprocess
import sys
import tempfile
import time

EDITIONS = ("okey", "101", "gin", "rummy500", "pisti")
STARTS = 10
SECONDS_AT_REST = 20
SCREEN = 1280, 800
# The window's size, which stands in the screen's middle; where in it a guest signs in; what else has to be closed
# before the table is seen.
LANDSCAPE = (1280, 720), (810, 612), ()
PISTI = (480, 800), (240, 406), ((416, 295), (375, 37))

MAP_NOTIFY, SUBSTRUCTURE_NOTIFY = 19, 1 << 19


class Screen:
    """Hears of windows that appear."""

    def __init__(self):
        self.x11 = ctypes.CDLL("libX11.so.6")
        self.x11.XOpenDisplay.restype = ctypes.c_void_p
        self.display = ctypes.c_void_p(self.x11.XOpenDisplay(None))
        if not self.display:
            sys.exit("There is no X screen.")
        root = self.x11.XDefaultRootWindow(self.display)
        self.x11.XSelectInput(self.display, root, ctypes.c_long(SUBSTRUCTURE_NOTIFY))
        self.x11.XSync(self.display, 1)

    def wait_for_window(self):
        event = (ctypes.c_long * 24)()
        while True:
            self.x11.XNextEvent(self.display, event)
            if event[0] & 0xFFFFFFFF == MAP_NOTIFY:
                return


def start(build, edition, home):
    return subprocess.Popen([f"{build}/masa-{edition}"], stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL,
                            env=os.environ | {"HOME": home, "XDG_DATA_HOME": home, "SDL_AUDIODRIVER": "dummy"})


def time_to_window(screen, build, edition, home):
    screen.x11.XSync(screen.display, 1)
    began = time.monotonic()
    client = start(build, edition, home)
    screen.wait_for_window()
    took = time.monotonic() - began
    time.sleep(0.5)
    client.terminate()
    client.wait()
    return took * 1000


def seconds_of_core(process):
    fields = open(f"/proc/{process.pid}/stat").read().rsplit(")", 1)[1].split()
    return (int(fields[11]) + int(fields[12])) / os.sysconf("SC_CLK_TCK")


def megabytes(process):
    lines = open(f"/proc/{process.pid}/smaps_rollup").read().splitlines()
    return next(int(line.split()[1]) for line in lines if line.startswith("Pss:")) / 1024


def at_a_table(build, edition, home):
    """Share of a core, and memory, while everybody thinks."""
    server = subprocess.Popen([f"{build}/masa-server", "--edition", edition, "--data", "none"], text=True,
                              stdin=subprocess.PIPE, stdout=subprocess.DEVNULL)

    def tell(command):
        server.stdin.write(command + "\n")
        server.stdin.flush()
        time.sleep(1)

    client = start(build, edition, home)
    time.sleep(6)
    (width, height), guest, closing = PISTI if edition == "pisti" else LANDSCAPE

    def tap(place):
        x, y = place[0] + (SCREEN[0] - width) // 2, place[1] + (SCREEN[1] - height) // 2
        subprocess.run(["xdotool", "mousemove", str(x), str(y), "sleep", "0.1", "mousedown", "1", "sleep", "0.15",
                        "mouseup", "1", "sleep", "0.5"], check=True)

    tap(guest)
    time.sleep(6)
    tell("pace 3600000")
    tell("tour last")
    for place in closing:
        tap(place)
    time.sleep(15)
    before = seconds_of_core(client)
    time.sleep(SECONDS_AT_REST)
    share = (seconds_of_core(client) - before) / SECONDS_AT_REST
    memory = megabytes(client)
    if len(sys.argv) > 2:  # a folder for a picture of what was measured
        subprocess.run(["import", "-window", "root", f"{sys.argv[2]}/{edition}.png"], check=False)
    for process in (client, server):
        process.terminate()
        process.wait()
    return share, memory


def main():
    build = sys.argv[1] if len(sys.argv) > 1 else "build/release"
    screen = Screen()
    print(f"{'':10}{'start':>10}{'at rest':>16}{'memory':>12}")
    for edition in EDITIONS:
        with tempfile.TemporaryDirectory() as home:
            starts = [time_to_window(screen, build, edition, home) for _ in range(STARTS)]
            share, memory = at_a_table(build, edition, home)
        print(f"{edition:10}{statistics.median(starts):>7.0f} ms{share:>11.1%} core{memory:>9.0f} MB", flush=True)


if __name__ == "__main__":
    main()

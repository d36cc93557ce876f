"""The living room upright, for the video that fills a phone's screen; the floor leaves room for buttons."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from kit.studio import camera, daylight, produce
from living_room import art_deco, bohemian, modern, original


def view():
    daylight(15, -58)
    camera((0.35, -5.4, 1.35), 2, 25, -0.13)


produce("intro", view, (original, modern, bohemian, art_deco), size=(0.8, 1.6))

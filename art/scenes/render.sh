#!/bin/sh
# Renders the rooms, houses, gardens and material samples that the app and its local backend show.
#
#   art/scenes/render.sh                       everything (about an hour on six cores)
#   art/scenes/render.sh kitchen modern        one scene, only the styles named
#
# Needs Debian's blender (3.4), python3-numpy, python3-pil and imagemagick; no display and no network. Blender takes
# the first python3 on the PATH, which must be the one that has those packages.
#
# Each scene is a Python file here: one camera and one shell, and a function for each style that furnishes it, so that
# before and after match. kit/ holds what they share. The pictures are committed under backend/pictures/library, so
# nothing else ever has to run this. `illustrate.sh` then cuts the app's own pictures and the videos from them.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
library="$here/../../backend/pictures/library"
work=$(mktemp -d)
trap 'rm -r "$work"' EXIT
scenes=${1:-living_room bedroom kitchen bathroom dining_room facade garden floor_plan intro swatches}
[ $# -gt 0 ] && shift

for scene in $scenes; do
  name=$(echo "$scene" | tr _ -)
  echo "Rendering $name"
  nice -n 19 blender -b -noaudio --python-exit-code 1 -P "$here/$scene.py" -- "$@" --out "$work" >/dev/null
  # Rooms get a photograph's depth: a full range of tones and a little contrast between neighbours.
  depth="-level 0,96% -unsharp 0x28+0.22+0"
  [ "$scene" = swatches ] && depth=
  mkdir -p "$library/$name"
  for picture in "$work/$name"/*.png; do
    convert "$picture" -alpha off $depth -unsharp 0x0.8+0.4+0.01 -quality 84 -sampling-factor 4:2:0 -strip \
      "$library/$name/$(basename "$picture" .png).jpg"
  done
done

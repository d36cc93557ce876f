#!/bin/sh
# Renders the rooms, houses and gardens that the app and its local backend show.
#
#   scripts/scenes/render.sh                       every scene in every style (about an hour on eight cores)
#   scripts/scenes/render.sh kitchen modern        one scene, only the styles named
#
# Needs Debian's blender and imagemagick; no display and no network. Each scene is a Python file here: one camera and
# one shell, and a function for each style that furnishes it, so that before and after match. kit/ holds what they
# share. The pictures are committed under backend/pictures/library, so nothing else ever has to run this.
#
# `illustrate.sh` then cuts the app's own pictures, icons and videos from them.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
library="$here/../../backend/pictures/library"
work=${SCENES_WORK:-/tmp/scenes}
scenes=${1:-living_room bedroom kitchen bathroom dining_room facade garden swatches}
[ $# -gt 0 ] && shift

for scene in $scenes; do
  name=$(echo "$scene" | tr _ -)
  mkdir -p "$library/$name"
  nice -n 19 blender -b -noaudio -P "$here/$scene.py" -- "$@" --out "$work" | grep -E 'wrote|Error' || true
  for picture in "$work/$name"/*.png; do
    convert "$picture" -resize 1024x -unsharp 0x0.8+0.5+0.01 -quality 82 -sampling-factor 4:2:0 -strip \
      "$library/$name/$(basename "$picture" .png).jpg"
  done
done

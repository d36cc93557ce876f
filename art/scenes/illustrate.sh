#!/bin/sh
# Cuts the app's own photos and videos, and the local backend's tutorials and tool animations, from the pictures that
# render.sh left in backend/pictures/library. Takes a minute or two.
#
# Needs Debian's imagemagick, ffmpeg and python3-pil (for the first python3 on the PATH), and `npm install` for the
# font of the captions.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
assets="$here/../../src/assets"
cd "$here/../../backend/pictures/library"

# photo SIZE FILE PICTURE…: what ImageMagick makes of the arguments, filling that size.
photo() {
  size=$1 file=$2
  shift 2
  convert "$@" -resize "$size^" -gravity center -extent "$size" -quality 82 -strip "$assets/$file.jpg"
}

photo 768x768 icons/createMode bedroom/bohemian.jpg
photo 640x480 icons/exterior facade/modern.jpg
photo 256x256 icons/exterior-icon facade/farmhouse.jpg
photo 640x480 icons/interior living-room/modern.jpg
photo 640x480 icons/staging dining-room/modern.jpg
photo 128x128 icons/smallNewIcon "$assets/icons/newIcon.png" -flatten
photo 1120x320 illustrations/add-material \
  $(printf 'swatches/%s.jpg ' natural-oak sage-zellige white-marble rust-boucle midnight-tile brushed-brass) \
  -crop 262x+0+0 +repage +append
photo 1024x768 illustrations/new-canvas \
  living-room/modern.jpg \( living-room/original.jpg -crop 44%x100%+0+0 \) -composite \
  -fill white -draw 'rectangle 449,0 453,768'

python3 "$here/films.py"

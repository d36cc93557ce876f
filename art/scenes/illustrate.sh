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

# staging NAME PICTURE…: the same, for the introduction to virtual staging.
staging() {
  file=$1
  shift
  convert "$@" -resize '960x600^' -gravity center -extent 960x600 -quality 80 -strip "$assets/staging/$file.webp"
}

staging living-room-1-empty regions/living-room/bare.jpg
staging living-room-1-modern-3 living-room/modern.jpg
staging bedroom-7-empty regions/bedroom/bare.jpg
staging bedroom-7-scandinavian bedroom/scandinavian.jpg
staging kitchen-9-empty regions/kitchen/bare.jpg
staging kitchen-9-modern kitchen/modern.jpg
staging living-room-5-empty dining-room/empty.jpg
staging living-room-5-modern dining-room/modern.jpg
staging staging_promo -bordercolor white \
  \( dining-room/empty.jpg dining-room/scandinavian.jpg -gravity center -crop 1024x640+0+0 +repage -border 8 +append \) \
  \( dining-room/farmhouse.jpg dining-room/art-deco.jpg -gravity center -crop 1024x640+0+0 +repage -border 8 +append \) \
  -append -shave 8x8

python3 "$here/films.py"
python3 "$here/onboarding_films.py"

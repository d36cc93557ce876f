#!/bin/sh
# Maps the example rooms for the local backend's tools, into backend/pictures/library/regions. Run it whenever a scene
# has changed. Needs what render.sh needs, and takes about ten minutes on two cores.
#
#   art/scenes/survey.sh                       everything
#   art/scenes/survey.sh kitchen               one scene's maps
#   art/scenes/survey.sh kitchen bare          the scene without its furniture
#   art/scenes/survey.sh kitchen behind        the scene without the pieces that hide others
set -eu
here=$(cd "$(dirname "$0")" && pwd)
regions="$here/../../backend/pictures/library/regions"
work=$(mktemp -d)
trap 'rm -r "$work"' EXIT

survey() {
  name=$(echo "$1" | tr _ -)
  echo "Surveying $*"
  nice -n 10 blender -b -noaudio --python-exit-code 1 -P "$here/survey.py" -- "$@" --out "$work" --threads 2 >/dev/null
  mkdir -p "$regions/$name"
  for file in "$work/$name"/*; do
    case $file in
      *.json) cp "$file" "$regions/$name/" ;;
      *.photo.png)
        convert "$file" -alpha off -level 0,96% -unsharp 0x28+0.22+0 -quality 84 -strip \
          "$regions/$name/$(basename "$file" .photo.png).jpg" ;;
      *) convert "$file" -define webp:lossless=true "$regions/$name/$(basename "$file" .png).webp" ;;
    esac
    rm "$file"
  done
}

if [ $# -gt 0 ]; then
  survey "$@"
else
  for scene in living_room kitchen facade bedroom bathroom garden dining_room; do survey $scene; done
  for scene in living_room bedroom kitchen bathroom; do survey $scene bare; done
  for scene in living_room bedroom kitchen; do survey $scene behind; done
fi

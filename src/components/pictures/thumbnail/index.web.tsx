// In a browser the image view paints each placeholder on two canvases and renders several times for each picture, which
// is more than a scrolling list can bear. This is one element on the placeholder's mean colour.
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { whiteBlurHash } from "@/core/constants";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { useLaterTry } from "../useLaterTry";
import type { ThumbnailProps } from "./types";

const digits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~";

/** A BlurHash holds it in its third to sixth digit. */
function meanColor(blurhash: string) {
  const rgb = [...blurhash.slice(2, 6)].reduce(
    (sum, digit) => sum * digits.length + digits.indexOf(digit),
    0,
  );
  return `#${rgb.toString(16).padStart(6, "0")}`;
}

// Rounded itself: a box that clips would cost more in each frame.
const fill = {
  position: "absolute",
  width: "100%",
  height: "100%",
  objectFit: "cover",
  borderRadius: "inherit",
} as const;

/** A picture that arrives sooner is there before its tile comes into sight. */
const noticeableWait = 120;

export function Thumbnail({ source, size, blurhash = whiteBlurHash, transition, style }: ThumbnailProps) {
  const uri = source ? imageUrlFromUnknown(source, size) : undefined;
  const { key, isMissing, tryLater } = useLaterTry(uri);
  return (
    <View style={[{ backgroundColor: meanColor(blurhash) }, style]}>
      {uri ? (
        // A new element for each address: a recycled tile never shows its last picture.
        <Tile
          key={`${key} ${uri}`}
          uri={uri}
          transition={transition}
          isMissing={isMissing}
          onError={tryLater}
        />
      ) : null}
    </View>
  );
}

type TileProps = { uri: string; transition: number; isMissing: boolean; onError: () => void };

function Tile({ uri, transition, isMissing, onError }: TileProps) {
  const element = useRef<HTMLImageElement>(null);
  const [asked] = useState(() => performance.now());

  useEffect(() => {
    const image = element.current!;
    // Else the browser loads it to its end, before those that are in sight by now.
    return () => image.removeAttribute("src");
  }, []);

  return (
    <img
      ref={element}
      // The tile shows its colour in place of the browser's sign for a broken picture.
      hidden={isMissing}
      onError={onError}
      onLoad={({ currentTarget }) => {
        const isLate = performance.now() - asked > noticeableWait;
        if (transition && isLate) currentTarget.animate({ opacity: [0, 1] }, transition);
      }}
      src={uri}
      alt=""
      decoding="async"
      draggable={false}
      style={fill}
    />
  );
}

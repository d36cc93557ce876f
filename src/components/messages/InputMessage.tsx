/*
 * Shows a message's text, its pictures and its date. The first picture's address decides for all
 * of them: while it is missing or a local file, or no aspect ratio is known, each picture is a
 * spinner. The ratio comes from the record or, if that holds no final one, from measuring the
 * first picture once it is stored. All pictures are drawn in that one ratio.
 */
import { useEffect, useState } from "react";
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { localFiles } from "@/core/device/files";
import { measurePicture } from "@/core/device/pictures";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { createStyles, image, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { FeedMessage } from "./FeedMessage";
import type { MessageRecord } from "./messageRecord";

type InputMessageProps = {
  item: MessageRecord;
  /**
   * Without it the pictures are announced as images and not as buttons.
   */
  onImagePress?: (address: string) => void;
  /** Not used: a list may hand the same to every kind of message. */
  style?: StyleProp<ViewStyle>;
};

/** A text with pictures. They wait behind spinners until the first is stored and its shape is known. */
export function InputMessage({ item, onImagePress }: InputMessageProps) {
  const { content, images, tempAspectRatio, aspectRatio: storedRatio } = item.payload;
  const addresses = (images ?? []).map((picture) => imageUrlFromUnknown(picture));
  const [first] = addresses;
  const isStored = first !== undefined && !localFiles.isLocal(first);
  // Passing no address skips the measuring, which is needed only for a stored picture without a
  // stored ratio.
  const measured = useMeasuredRatio(isStored && !storedRatio ? first : undefined);
  // A measured ratio wins over the temporary one, which fills in until the measuring is done. `||`
  // also passes over 0 and NaN.
  const aspectRatio = measured || tempAspectRatio || storedRatio;

  // Keys join place and address, so the same picture sent twice still gets two different keys.
  return (
    <View>
      <FeedMessage message={content} isTyped={item.source === "user"} />
      {addresses.map((address, place) => (
        <Press
          key={`${place} ${address}`}
          accessibilityRole={onImagePress ? "button" : "image"}
          accessibilityLabel={item.source === "user" ? "Your picture" : "Generated picture"}
          onPress={onImagePress && (() => onImagePress(address))}
        >
          {isStored && aspectRatio ? (
            <Picture source={address} style={[styles.picture, { aspectRatio }]} />
          ) : (
            <ActivityIndicator
              accessibilityLabel="Loading"
              size="large"
              color={Colors.textSecondary}
              style={styles.spinner}
            />
          )}
        </Press>
      ))}
      <RelativeDateText date={item.timestamp} />
    </View>
  );
}

function useMeasuredRatio(address: string | undefined) {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    if (!address) return;
    // A running measurement is not cancelled. The flag makes its late result count for nothing
    // once the address has changed or the message is gone.
    let isWanted = true;
    measurePicture(address).then(
      ({ width, height }) => isWanted && setRatio(width / height),
      () => undefined,
    );
    return () => void (isWanted = false);
  }, [address]);
  return ratio;
}

/**
 * The height follows from the width and the ratio: 1200 by 800 gives 1.5, so 335 wide is about 223
 * high.
 */
const styles = createStyles(() => ({
  picture: image({ width: 335, maxWidth: "100%", marginTop: 5, borderRadius: 10 }),
  spinner: view({ padding: 30 }),
}));

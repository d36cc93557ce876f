import type { ReactNode } from "react";
import { View } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { DeviceContact } from "@/core/device/addressBook/types";
import { createStyles, image, text, view } from "@/theme/createStyles";

type ContactRowProps = {
  contact: DeviceContact;
  /** Of how many words of the name the first letters stand in for a picture. */
  initials?: number;
  /** At the right end: a mark, a button. */
  children?: ReactNode;
};

/** Somebody of the address book: a picture or initials, the name and the first phone number. */
export function ContactRow({
  contact: { name, phoneNumbers, pictureUri },
  initials = 2,
  children,
}: ContactRowProps) {
  const letters = name
    .trim()
    .split(/\s+/, initials)
    .map(([first]) => first)
    .join("");
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.circle}>
        {pictureUri ? (
          <Picture source={{ uri: pictureUri }} style={styles.picture} />
        ) : (
          <Text style={styles.letters}>{letters.toUpperCase()}</Text>
        )}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.number}>{phoneNumbers[0]}</Text>
      </View>
      {children}
    </View>
  );
}

const round = { width: 50, height: 50, borderRadius: 25 };

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  }),
  circle: view({
    ...round,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.gray[200],
  }),
  picture: image(round),
  letters: text({ ...textVariants.base, fontFamily: fontFamily.semibold, color: colors.gray[600] }),
  words: view({ flex: 1 }),
  name: text({ ...textVariants.base, fontFamily: fontFamily.medium }),
  number: text({ ...textVariants.sm, color: colors.gray[500] }),
}));

/*
 * Shows sample pictures from the store three to a row and opens a dialog for the one pressed.
 * Local state holds just the pressed id and whether the dialog is open; the sample itself is
 * looked up again at each render. The description leaves through the callback only when the user
 * asks for it, while going back or pressing outside changes nothing but the dialog.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { blurHash } from "@/core/constants";
import { selectDescribeModeInspirationImages } from "@/store/describeMode/describeModeSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, image, text, view } from "@/theme/createStyles";

/** Other people's creations. A tap shows one with its description, which `onUse` takes over. */
export function InspirationGrid({ onUse }: { onUse: (description: string) => void }) {
  const samples = useAppSelector(selectDescribeModeInspirationImages);
  // The id outlasts the closing, so that the dialog fades out with its content.
  const [preview, setPreview] = useState<{ id?: string; isOpen: boolean }>({ isOpen: false });
  // Undefined before the first press, and also when the samples no longer contain the id. The
  // window's visibility checks for that, so an open dialog closes instead of standing empty.
  const shown = samples.find(({ id }) => id === preview.id);
  // Spreads the old state to keep the id; setting only isOpen would drop it and empty the dialog
  // at once.
  const close = () => setPreview({ ...preview, isOpen: false });

  // Hands the text over before closing. A sample without a prompt passes on an empty string, so
  // the callback can count on a string.
  function takeDescription() {
    onUse(shown?.prompt ?? "");
    close();
  }

  return (
    <View style={styles.grid}>
      {samples.map(({ id, image: address, prompt }) => (
        <View key={id} style={styles.cell}>
          <Press
            accessibilityLabel={prompt || "Inspiration"}
            onPress={() => setPreview({ id, isOpen: true })}
          >
            <Picture
              source={address}
              placeholder={{ blurhash: blurHash }}
              transition={120}
              style={styles.square}
            />
          </Press>
        </View>
      ))}
      <OverlayWindow visible={preview.isOpen && Boolean(shown)} onRequestClose={close} onPressOutside={close}>
        <View style={centred}>
          <View accessibilityViewIsModal style={styles.dialog}>
            <ScrollView contentContainerStyle={styles.content}>
              <Picture source={shown?.image} style={styles.square} />
              <Text style={styles.description}>{shown?.prompt}</Text>
              <View style={styles.buttons}>
                <Button label="Go back" variant="neutral" onPress={close} />
                <Button label="Use Description" onPress={takeDescription} style={styles.use} />
              </View>
            </ScrollView>
          </View>
        </View>
      </OverlayWindow>
    </View>
  );
}

/**
 * The cells' padding of 3 is taken off the grid's sides, so the outer pictures still start exactly
 * at spacing.lg. Three cells of 33.33% come to 99.99%, just under a full row; anything over a
 * third would push the third picture onto the next line.
 */
const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  grid: view({ flexDirection: "row", flexWrap: "wrap", paddingHorizontal: spacing.lg - 3 }),
  cell: view({ width: "33.33%", padding: 3 }),
  square: image({ width: "100%", aspectRatio: 1, borderRadius: borderRadius.lg }),
  dialog: view({
    width: "90%",
    maxWidth: 420,
    maxHeight: "88%",
    overflow: "hidden",
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.surface,
  }),
  content: view({ gap: spacing.base, padding: spacing.lg }),
  description: text({ fontSize: 13, lineHeight: 18, textAlign: "center", color: colors.gray[700] }),
  buttons: view({ flexDirection: "row", gap: spacing.sm }),
  use: view({ flex: 1 }),
}));

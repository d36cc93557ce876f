// The modes as a grid of picture cards.
import { View } from "react-native";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { type HomeModeEntry, Modes } from "./modes";
import { PictureTile, TilePill } from "./PictureTile";
import { announced } from "./tools";

type MobileHomeModesProps = {
  onModePress: (id: ToolId) => void;
  /**
   * Modes left out of the grid altogether, unlike those marked `soon`, which stay visible but
   * cannot be pressed.
   */
  disabledModes?: readonly ToolId[];
  title?: string;
};

/**
 * Keeps the order of `Modes` and takes `id` out of each row, because a card knows only its
 * `onPress`; the id is bound here. A missing or empty title leaves no header.
 */
export const MobileHomeModes = ({ onModePress, disabledModes = [], title }: MobileHomeModesProps) => (
  <View>
    {title ? <SectionHeader title={title} /> : null}
    <View style={styles.grid}>
      {Modes.filter(({ id }) => !disabledModes.includes(id)).map(({ id, ...mode }) => (
        <ModeCard key={id} {...mode} onPress={() => onModePress(id)} />
      ))}
    </View>
  </View>
);

type ModeCardProps = Omit<HomeModeEntry, "id"> & { onPress: () => void };

/**
 * A landscape card fills a row, and the others stand two to a row. The shape follows from that:
 * Virtual Staging has a picture and gets 2.2, Creative Upscaler has a video and gets 2.5, and
 * Create Space is a square. `isNew` brings both the pill and the round badge.
 */
export const ModeCard = ({ name, image, video, soon, isNew, landScapeOnly, onPress }: ModeCardProps) => (
  <View style={[styles.cell, { width: landScapeOnly ? "100%" : "50%" }]}>
    <PictureTile
      title={announced(name, soon)}
      picture={image}
      video={video}
      aspectRatio={landScapeOnly ? (video ? 2.5 : 2.2) : 1}
      loading={{ transition: 200 }}
      disabled={soon}
      onPress={onPress}
    >
      {isNew && (
        <>
          <TilePill label="MLS Compliant" side="left" />
          <Text style={styles.newBadge}>New</Text>
        </>
      )}
    </PictureTile>
  </View>
);

/**
 * A cell's padding lies inside its percentage width, so two cells of 50% still fit in one row. The
 * badge is a circle because its width and line height are both 36 and its radius is half of that.
 */
const styles = createStyles((theme) => ({
  grid: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    paddingHorizontal: 10,
  }),
  cell: view({ padding: 6 }),
  newBadge: text({
    position: "absolute",
    top: 8,
    right: 8,
    width: 36,
    borderRadius: 18,
    overflow: "hidden",
    backgroundColor: theme.colors.secondary,
    fontSize: 11,
    lineHeight: 36,
    fontFamily: theme.fontFamily.semibold,
    textAlign: "center",
    color: "white",
  }),
}));

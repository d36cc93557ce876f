// The reference styles of the bubble slice's project: one is chosen, or a new one is made of a picture. It scrolls itself.
import { type ReactNode, useState } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { Press, type PressProps } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { navigate } from "@/core/navigation";
import { showFailure } from "@/core/overlays";
import type { ChosenAsset } from "@/core/routes";
import { setStyleTransferStyleId } from "@/store/bubble/bubbleActions";
import {
  selectAnalyzeLoading,
  selectBubbleCollectionStyleSection,
  selectBubbleProjectId,
  selectCustomStyles,
  selectEnableSmartSwimlane,
  selectStyleTransferStyleId,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { AppDispatch, RootState } from "@/store/rootState";
import { createStyles, text, view } from "@/theme/createStyles";
import { EggSwimlane } from "../home/EggSwimlane";
import { previewOf, ReferenceBlock } from "./ReferenceBlock";
import { styleTransferImageAsyncThunk } from "./styleTransferImageAsyncThunk";

/**
 * Handed to ReferenceBlock, which lists these under its own first point until a picture is picked.
 */
const advice = [
  "The materials and colors of the reference image will be used by AI.",
  "Make sure the reference image is clear and in good quality.",
];

/** The new style is chosen as it arrives, even when the panel has closed by then. */
const makeStyleOf = (picture: ChosenAsset) => async (dispatch: AppDispatch, getState: () => RootState) => {
  // Not unwrapped, so a failure comes back as an outcome instead of being thrown, and the match
  // below tells the two apart.
  const outcome = await dispatch(styleTransferImageAsyncThunk(picture));
  if (!styleTransferImageAsyncThunk.fulfilled.match(outcome))
    return showFailure("Could not make a style of this picture");
  // The payload is the whole project as the server returned it, not just the new style.
  const { project_id, customStyles } = outcome.payload;
  // The state is read again after the wait, since another project may be open by now and must not
  // receive this one's style id. The first custom style is taken for the new one; with an empty
  // list the id is undefined, which clears the choice.
  if (project_id === selectBubbleProjectId(getState()))
    dispatch(setStyleTransferStyleId(customStyles?.[0]?.id));
};

/** Closing is its host's business. */
export function NewStyleManagerV3(_props: { onClose?: () => void }) {
  const dispatch = useAppDispatch();
  // Filtered outside the selector: a selector that built a new array on each call would make the
  // component render after every store change. The grid numbers the uploads downwards from this
  // list's length, so of three the first reads "Upload 3" and the last "Upload 1". A style with a
  // copied_style_id shows its own name but still takes up a number.
  const references = useAppSelector(selectCustomStyles).filter(({ type }) => type === "image");
  const chosenId = useAppSelector(selectStyleTransferStyleId);
  const section = useAppSelector(selectBubbleCollectionStyleSection);
  const offersSection = useAppSelector(selectEnableSmartSwimlane);
  // While this is set, the upload cell is disabled and shows a spinner, and ReferenceBlock hides
  // its remove button.
  const isBusy = useAppSelector(selectAnalyzeLoading);
  // Seen only while the project has no reference styles. As soon as the first one arrives, the
  // grid replaces the block that shows the pick.
  const [pick, setPick] = useState<ChosenAsset>();

  // Pressing the chosen style again clears the choice: with "a" chosen, "a" gives undefined and
  // "b" gives "b". The grid and the swimlane share this, so a style chosen in one replaces that of
  // the other.
  const toggle = ({ id }: Style) => dispatch(setStyleTransferStyleId(id === chosenId ? undefined : id));

  function onAssetSelected(asset: ChosenAsset) {
    // Without a preview there is nothing to show or to analyse, so the library's choice is dropped
    // here.
    if (!previewOf(asset)) return;
    setPick(asset);
    // The style is made as soon as a picture is chosen, with no button to confirm it. The promise
    // can go unawaited because makeStyleOf reports a failed analysis itself.
    void dispatch(makeStyleOf(asset));
  }
  // Shared by the upload cell and ReferenceBlock, so a first picture and a further one take the
  // same path through onAssetSelected.
  const choosePicture = () => navigate("AssetsScreenModal", { onAssetSelected });

  return (
    <ScrollView nestedScrollEnabled contentContainerStyle={styles.content}>
      {references.length ? (
        <Row wrap align="flex-start" style={styles.grid}>
          <RoundCell label="Upload Reference Image" disabled={isBusy} onPress={choosePicture}>
            {isBusy ? <ActivityIndicator color="gray" /> : <Icon name="plus" size={28} />}
          </RoundCell>
          {references.map((style, place) => (
            <RoundCell
              key={style.id}
              label={style.copied_style_id ? style.name : `Upload ${references.length - place}`}
              aria-selected={style.id === chosenId}
              onPress={() => toggle(style)}
            >
              <Picture source={style.previewImage} size="smallpreview" style={StyleSheet.absoluteFill} />
              {style.id === chosenId && (
                <View style={styles.veil}>
                  <Icon name="check" size={28} color="white" />
                </View>
              )}
            </RoundCell>
          ))}
        </Row>
      ) : (
        <View style={styles.block}>
          <ReferenceBlock
            {...{ pick, advice, isBusy }}
            onChoose={choosePicture}
            onDrop={() => setPick(undefined)}
          />
        </View>
      )}
      {offersSection && section?.styles.length ? (
        <EggSwimlane title="Picked for you" rows={1} data={section.styles} onItemPress={toggle} />
      ) : null}
    </ScrollView>
  );
}

/**
 * The label is both shown and read out. The style comes after the spread props, so a caller cannot
 * change the cell's width and break the grid.
 */
function RoundCell({ label, children, ...props }: PressProps & { label: string; children: ReactNode }) {
  return (
    <Press accessibilityLabel={label} {...props} style={styles.cell}>
      <View style={styles.circle}>{children}</View>
      <Text numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * The const assertion keeps the literal "center"; widened to string, it would not fit the style
 * types.
 */
const centred = { alignItems: "center", justifyContent: "center" } as const;

/**
 * Four cells of 25% fill a row exactly, so the grid has a gap between rows only: one between
 * columns would push the fourth cell onto the next line. The circle clips its content because the
 * picture and the veil both fill it as squares.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, colors }) => ({
  content: view({ gap: spacing.base, paddingTop: spacing.sm, paddingBottom: 65 }),
  block: view({ paddingHorizontal: spacing.xl }),
  grid: view({ rowGap: spacing.base, paddingHorizontal: spacing.sm }),
  cell: view({ width: "25%", alignItems: "center", gap: 6 }),
  circle: view({
    ...centred,
    width: 68,
    height: 68,
    overflow: "hidden",
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[200],
  }),
  veil: view({ ...StyleSheet.absoluteFill, ...centred, backgroundColor: "rgba(0, 0, 0, 0.4)" }),
  label: text({ fontSize: 10, lineHeight: 13, fontFamily: fontFamily.medium, textAlign: "center" }),
}));

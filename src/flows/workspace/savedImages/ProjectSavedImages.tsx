// The open project's results, over the canvas: those that the user saved, and the others.
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { CardGrid } from "@/flows/workspace/layers/CardGrid";
import { SquarePicture } from "@/flows/workspace/layers/SquarePicture";
import { LayerNotice } from "@/flows/workspace/layers/LayerNotice";
import { WorkspaceLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceNotSavedOutputs,
  selectWorkspaceSavedOutputs,
} from "@/store/workspace/projectSelectors";
import {
  setShowSavedEstimates,
  setShowSavedImages,
  setWorkspaceSavedImageId,
} from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { TabButton } from "./TabButton";

/** `isClosedByHost` is for a host whose own header holds the close button. */
export function ProjectSavedImages({ isClosedByHost = false }) {
  const dispatch = useAppDispatch();
  const saved = useAppSelector(selectWorkspaceSavedOutputs);
  const others = useAppSelector(selectWorkspaceNotSavedOutputs);
  // Chosen once, on mount: two saved pictures open "saved", none opens "all". Pictures that are
  // saved or loaded later change the counts but do not switch the tab.
  const [tab, setTab] = useState<"saved" | "all">(saved.length ? "saved" : "all");
  // The tab called "all" shows the list of the others and does not join the two. With 2 saved and
  // 5 others the tabs count 2 and 5, not 7.
  const shown = tab === "saved" ? saved : others;

  // The animation is asked for first because it applies to the layout change that the dispatches
  // bring about. Both flags are lowered together, so closing does not leave the saved estimates
  // switched on.
  const close = () => {
    animateNextLayout();
    dispatch(setShowSavedImages(false));
    dispatch(setShowSavedEstimates(false));
  };
  // Only the id of the picture is stored. The flag that shows this layer is not touched, so
  // enlarging a picture does not by itself close the list.
  const enlarge = (imageId: string) => {
    animateNextLayout();
    dispatch(setWorkspaceSavedImageId(imageId));
  };

  // isClosedByHost removes only the button; the layer still receives close through onClose. Below
  // the header there are three cases: a grid when the chosen list has items, a notice with a way
  // to the other tab when nothing is saved, and a plain notice when the others are empty. The
  // banner goes with a filled saved tab only. Card labels count from 1 within each tab, so the
  // item at index 0 is read out as "Image 1".
  return (
    <WorkspaceLayer name="images" label="Project Iterations" onClose={close} style={styles.layer}>
      <Screen edges={["top"]}>
        {!isClosedByHost && (
          <IconButton icon="x" label="Close" size={32} iconSize={24} onPress={close} style={styles.close} />
        )}
        <Row gap={8} style={styles.header}>
          <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
            Project Iterations
          </Text>
          <Row role="tablist" gap={6}>
            <TabButton
              title="Saved"
              count={saved.length}
              isActive={tab === "saved"}
              onPress={() => setTab("saved")}
            />
            <TabButton
              title="All"
              count={others.length}
              isActive={tab === "all"}
              onPress={() => setTab("all")}
            />
          </Row>
        </Row>
        {tab === "saved" && saved.length > 0 && (
          <View style={styles.banner}>
            <Icon name="information-circle-outline" size={18} color={Colors.secondary} />
            <Text style={styles.bannerText}>Tap an image to preview and edit</Text>
          </View>
        )}
        {shown.length > 0 ? (
          <CardGrid
            // The other tab starts at its top.
            key={tab}
            items={shown}
            keyOf={({ output_id }) => output_id}
            renderCard={(item, index) => (
              <ImageCard item={item} label={`Image ${index + 1}`} onPress={enlarge} />
            )}
          />
        ) : tab === "saved" ? (
          <LayerNotice
            icon={<Icon name="image" size={48} color={Colors.gray[400]} />}
            title="No Saved Images"
            message="Images you save will appear here for easy access"
          >
            <Button
              label="Browse All Images"
              accessibilityLabel="Browse all images"
              variant="plain"
              onPress={() => setTab("all")}
            />
          </LayerNotice>
        ) : (
          <LayerNotice message="No generated images found. Start creating renovations to see them here." />
        )}
      </Screen>
    </WorkspaceLayer>
  );
}

/**
 * onPress receives the id of the asset, whereas the grid tells its cards apart by output_id. The
 * two are different fields of the output, and enlarge needs the asset's.
 */
type ImageCardProps = { item: ProjectOutput; label: string; onPress: (imageId: string) => void };

/**
 * The card binds its own asset id to the press, so the list can hand the same enlarge function to
 * every card. The label is passed in because the position in the list is known only to the grid.
 */
function ImageCard({ item: { asset, updated_at }, label, onPress }: ImageCardProps) {
  return (
    <Press accessibilityLabel={label} onPress={() => onPress(asset.asset_id)}>
      <SquarePicture source={asset.asset_id} />
      <RelativeDateText date={updated_at} />
    </Press>
  );
}

/**
 * In title, flex: 1 takes the width that the tabs leave, and together with the single line it cuts
 * a long title short before it can push them out. The text variant is spread first there so that
 * the flex and the bold font after it win over whatever the variant sets. The close button has a
 * line of its own above the header and is moved to its end by alignSelf.
 */
const styles = createStyles((theme) => ({
  layer: view({ backgroundColor: theme.colors.background }),
  close: view({ alignSelf: "flex-end", marginTop: theme.spacing.sm, marginRight: theme.spacing.base }),
  header: view({
    paddingHorizontal: theme.spacing.lg,
    paddingTop: theme.spacing.sm,
    paddingBottom: theme.spacing.base,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.border,
  }),
  title: text({ ...theme.textVariants.lg, flex: 1, fontFamily: theme.fontFamily.bold }),
  banner: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    marginHorizontal: theme.spacing.lg,
    marginTop: theme.spacing.base,
    paddingHorizontal: theme.spacing.base,
    paddingVertical: 10,
    borderRadius: theme.borderRadius.lg,
    backgroundColor: theme.colors.indigo[50],
  }),
  bannerText: text({ fontSize: 13, lineHeight: 18, color: theme.colors.gray[700] }),
}));

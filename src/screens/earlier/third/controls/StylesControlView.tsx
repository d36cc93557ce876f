import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { blurHash } from "@/core/constants";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { setStyleId } from "@/store/workspace/workspaceActions";
import {
  selectStyleGroupsForWorkspace,
  selectStylesForWorkspace,
  selectWorkspaceSelectedStyle,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";

const SCROLL_DELAY = 300;

/** The catalogue's styles in a grid, all of them or those of one group. */
export function StylesControlView() {
  const dispatch = useAppDispatch();
  const all = { id: "all", name: "All", styles: useAppSelector(selectStylesForWorkspace) };
  const groups = [all, ...(useAppSelector(selectStyleGroupsForWorkspace) ?? [])];
  const selectedId = useAppSelector(selectWorkspaceSelectedStyle)?.id;
  const [groupId, setGroupId] = useState(all.id);
  const shown = groups.find(({ id }) => id === groupId)?.styles ?? [];

  const list = useRef<FlashListRef<Style>>(null);
  useOnMount(() => {
    const index = shown.findIndex(({ id }) => id === selectedId);
    if (index < 0) return;
    // Of this list only: a group chosen meanwhile has a list of its own.
    const first = list.current;
    const timer = setTimeout(() => {
      if (list.current === first) first?.scrollToIndex({ index, animated: true }).catch(() => undefined);
    }, SCROLL_DELAY);
    return () => clearTimeout(timer);
  });

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.groups}
        contentContainerStyle={styles.chips}
      >
        {groups.map(({ id, name }) => (
          <SubOptionChip key={name} id={id} name={name} selected={id === groupId} onPress={setGroupId} />
        ))}
      </ScrollView>
      <View style={styles.grid}>
        <FlashList
          key={groupId}
          ref={list}
          data={shown}
          numColumns={3}
          keyExtractor={({ id }) => id}
          showsVerticalScrollIndicator={false}
          renderItem={({ item }) => (
            <StyleTile
              {...item}
              isSelected={item.id === selectedId}
              onPress={() => dispatch(setStyleId(item.id))}
            />
          )}
        />
      </View>
    </>
  );
}

function StyleTile({
  name,
  previewImage,
  isSelected,
  onPress,
}: Style & { isSelected: boolean; onPress: () => void }) {
  return (
    <Press accessibilityLabel={name} aria-selected={isSelected} onPress={onPress} style={styles.tile}>
      <Thumbnail
        source={previewImage}
        size="smallpreview"
        blurhash={blurHash}
        transition={150}
        style={styles.preview}
      />
      {isSelected && <View style={styles.veil} />}
      <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
        {name}
      </Text>
    </Press>
  );
}

const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  groups: view({ flexGrow: 0, flexShrink: 0 }),
  chips: view({ gap: 6, paddingHorizontal: spacing.base, paddingBottom: 6 }),
  grid: view({ flex: 1, paddingHorizontal: spacing.base - 3 }),
  tile: view({ margin: 3, overflow: "hidden", borderRadius: borderRadius.lg }),
  preview: image({ width: "100%", aspectRatio: 1 }),
  veil: view({ ...StyleSheet.absoluteFill, backgroundColor: colors.overlay }),
  name: text({
    position: "absolute",
    bottom: 0,
    width: "100%",
    padding: spacing.xs,
    fontSize: 10.5,
    lineHeight: 14,
    fontFamily: fontFamily.semibold,
    color: "white",
    textAlign: "center",
    backgroundColor: colors.overlay,
  }),
  selectedName: text({ backgroundColor: colors.selected }),
}));

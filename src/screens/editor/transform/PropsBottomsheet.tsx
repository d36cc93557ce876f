/*
 * Shows the catalogue of props in a bottom sheet that its parent opens through a shared ref. The
 * pills write the chosen category to the store, and the grid below is filtered by it on the next
 * render. Tapping a picture stores that prop's id and closes the sheet; the layer over the canvas
 * reads the same id to find the model to load. The sheet itself keeps neither choice, so other
 * components can change both.
 */
import { BottomSheetScrollView } from "@gorhom/bottom-sheet";
import { View } from "react-native";
import { ScrollView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Press } from "@/components/buttons/Press";
import { BareSheet } from "@/components/overlays/sheets/BareSheet";
import { CustomBackdrop } from "@/components/overlays/sheets/CustomBackdrop";
import { useSheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectTransformPropModels,
  selectTransformPropsCategories,
  selectTransformSelectedPropsCategoryId,
} from "@/store/workspace/transformSelectors";
import { setTransformPropsCategoryId, setTransformPropsId } from "@/store/workspace/workspaceActions";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import type { TransformRefs } from "./transformRefs";

/**
 * Kept outside the component so that each render hands the sheet the same array.
 */
const snapPoints = ["70%"];

/** The catalogue of props, by category. */
export function PropsBottomsheet({ bottomSheetModalRef }: Pick<TransformRefs, "bottomSheetModalRef">) {
  const dispatch = useAppDispatch();
  // The ref belongs to the transform tool: the controller and the prop's delete button call
  // present on it, and this hook turns that into visible.
  const { visible, dismiss } = useSheetHandle(bottomSheetModalRef);
  const { bottom } = useSafeAreaInsets();
  const categories = useAppSelector(selectTransformPropsCategories);
  const categoryId = useAppSelector(selectTransformSelectedPropsCategoryId);
  // Undefined when no category has the stored id. The filter below then matches nothing, and the
  // grid is empty unless the id is "all".
  const propIds = categories.find(({ id }) => id === categoryId)?.propIds;
  // "all" skips the look at propIds. With propIds of ["a", "c"] and models a, b and c, the grid
  // shows a and c in the order of the models. The filter runs outside the selector, since a new
  // array from within it would count as a change each time.
  const models = useAppSelector(selectTransformPropModels).filter(
    ({ id }) => categoryId === "all" || propIds?.includes(id),
  );

  // There is no step to confirm: one tap both places the prop and closes the sheet.
  function choose(propId: string) {
    dispatch(setTransformPropsId(propId));
    dismiss();
  }

  return (
    <BareSheet visible={visible} onClose={dismiss} snapPoints={snapPoints} backdropComponent={CustomBackdrop}>
      <View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pills}>
          {categories.map(({ id, name }) => (
            <Press
              key={id}
              aria-selected={id === categoryId}
              onPress={() => dispatch(setTransformPropsCategoryId(id))}
              style={[styles.pill, id === categoryId && styles.chosenPill]}
            >
              <Text style={[styles.name, id === categoryId && styles.chosenName]}>{name}</Text>
            </Press>
          ))}
        </ScrollView>
      </View>
      <BottomSheetScrollView>
        <View style={[styles.grid, { marginBottom: bottom }]}>
          {models.map(({ id, previewImage }, place) => (
            <Press
              key={id}
              accessibilityLabel={`Item ${place + 1}`}
              onPress={() => choose(id)}
              style={styles.cell}
            >
              <Picture source={previewImage} contentFit="contain" style={styles.preview} />
            </Press>
          ))}
        </View>
      </BottomSheetScrollView>
    </BareSheet>
  );
}

/**
 * Three cells of 33.33% come to 99.99%, so they fit in a row and the fourth wraps. The chosen
 * pill's style comes later in the list and so overrides the grey and the opacity of 0.64.
 */
const styles = createStyles(({ spacing, borderRadius, colors, textVariants, fontFamily }) => ({
  pills: view({ gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  pill: view({
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[200],
    opacity: 0.64,
  }),
  chosenPill: view({ backgroundColor: uiKitTheme.colors.blue[600], opacity: 1 }),
  name: text({ ...textVariants.sm }),
  chosenName: text({ color: "white", fontFamily: fontFamily.bold }),
  grid: view({ flexDirection: "row", flexWrap: "wrap", padding: spacing.base }),
  cell: view({ width: "33.33%", aspectRatio: 1, padding: spacing.xs }),
  preview: image({ flex: 1, borderRadius: borderRadius.lg, backgroundColor: colors.gray[100] }),
}));

// Makes a style of a reference picture and chooses it. Its host puts it into a sheet's scroll view, which must stay
// mounted under the library: the pick lives here.
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { navigate } from "@/core/navigation";
import { showFailure } from "@/core/overlays";
import type { ChosenAsset } from "@/core/routes";
import { useAppDispatch } from "@/store/hooks";
import { analyzerStylesAsyncThunk } from "@/store/workspace/analysisThunks";
import { createStyles, view } from "@/theme/createStyles";
import { previewOf, ReferenceBlock } from "./ReferenceBlock";

export function NewStyleManager({ onClose }: { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const [pick, setPick] = useState<ChosenAsset>();
  // Set by Done and taken back only by a new pick. Dropping the picture leaves it set, which does
  // no harm because Done is disabled without a pick anyway.
  const [isSent, setIsSent] = useState(false);

  function onAssetSelected(asset: ChosenAsset) {
    // A choice without a preview is ignored, so an earlier pick stays as it was.
    if (!previewOf(asset)) return;
    setPick(asset);
    // Another picture may be sent although the last one already was; without this, Done would stay
    // disabled.
    setIsSent(false);
  }

  function onCreateStyle() {
    if (!pick) return;
    // The button is still there while the sheet slides away.
    setIsSent(true);
    const { localAsset, userAsset, remoteUri } = pick;
    // A dispatched thunk resolves even when it fails. It takes unwrap to turn the failure into a
    // rejection that the catch can see.
    dispatch(analyzerStylesAsyncThunk({ autoRenovate: false, localAsset, userAsset, imageUri: remoteUri }))
      .unwrap()
      .catch(() => showFailure("Could not make a style of this picture"));
    // The panel closes without waiting for the analysis. The failure message does not depend on
    // the panel, so it can still appear after that.
    onClose();
  }

  return (
    <View style={[styles.panel, { paddingBottom: bottom + 16 }]}>
      <ReferenceBlock
        pick={pick}
        onChoose={() => navigate("InspirationLibraryModalScreen", { onAssetSelected })}
        onDrop={() => setPick(undefined)}
      />
      <Row gap={12}>
        <IconButton icon="close" label="Close" tone="soft" size={48} onPress={onClose} style={styles.close} />
        <Button
          label="Done"
          icon="check"
          disabled={!pick || isSent}
          onPress={onCreateStyle}
          style={[styles.done, !pick && styles.waiting]}
        />
      </Row>
    </View>
  );
}

/**
 * Close takes a fifth of the row and Done grows into what is left beside the gap.
 */
const styles = createStyles(({ spacing, borderRadius }) => ({
  panel: view({ gap: spacing.xl, paddingHorizontal: spacing.xl, paddingTop: spacing.sm }),
  close: view({ width: "20%", borderRadius: borderRadius.xl }),
  done: view({ flex: 1 }),
  waiting: view({ opacity: 0.5 }),
}));

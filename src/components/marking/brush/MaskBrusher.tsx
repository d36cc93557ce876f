// Lets the user shade areas of a picture, or draw a sketch. Either comes back as a PNG file in base64, in the picture's
// proportions: black where it was shaded or drawn, on white.
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { containedSize, type Size } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { Loading } from "@/components/loaders/Loading";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Picture } from "@/components/pictures/Picture";
import { useFittedPicture } from "@/components/pictures/useFittedPicture";
import { NotLoaded } from "@/components/states/NotLoaded";
import { drawingFile, stencilFile } from "./bitmapFiles";
import { type BrushChoice, BrushTools } from "./BrushTools";
import { DrawingSurface } from "./DrawingSurface";
import { emptyBitmap, hasInk, paintStrokes, type Stroke } from "./strokes";
import { useStoredMask } from "./useStoredMask";

type MaskBrusherProps = {
  /** The picture to draw on, as a data URI. */
  base64?: string;
  /** The same as a stored picture's id or an address, used when `base64` is absent. */
  imageId?: string;
  /** A stored mask to go on from. */
  existingMaskId?: string;
  /** `complete` when anything is drawn, `deleteMask` when nothing is left of the stored mask. */
  onComplete?: (mask: string, complete: boolean, deleteMask: boolean) => void;
  /** After every change; with an empty text while nothing is drawn. */
  onDrawMask?: (drawing: string) => void;
  loading?: boolean;
  disabled?: boolean;
  /** Either of these two enables the button. */
  isRedraw?: boolean;
  selectedSpace?: boolean;
  isSketch?: boolean;
  /** Lines over a photo's own are drawn in colour, to tell them apart. */
  sketchType?: "combined" | "only_draw";
  buttonLabel?: string;
  hideCompleteButton?: boolean;
};

/** What is handed out fits into this; blank paper fills it. */
const largestSheet = { width: 1024, height: 1024 };

/** In shares of the picture's longer side. */
const widths = {
  broad: { small: 0.04, medium: 0.085, large: 0.15 },
  fine: { small: 0.005, medium: 0.009, large: 0.017 },
};

type Drawing = { strokes: Stroke[]; keepsStoredMask: boolean };

const untouched: Drawing = { strokes: [], keepsStoredMask: true };

function sheetFor(picture: Size) {
  const { width, height } = containedSize(picture, largestSheet);
  return { width: Math.ceil(width), height: Math.ceil(height) };
}

export function MaskBrusher({
  base64,
  imageId,
  existingMaskId,
  onComplete,
  onDrawMask,
  loading,
  disabled,
  isRedraw,
  selectedSpace,
  isSketch,
  sketchType,
  buttonLabel = "Complete",
  hideCompleteButton,
}: MaskBrusherProps) {
  const source = base64 || imageId;
  const { box, loaded, onLayout, onLoad } = useFittedPicture(largestSheet);
  const [failedSource, setFailedSource] = useState<string>();
  const hasNoPicture = Boolean(source) && failedSource === source;
  const hasPicture = !source || Boolean(loaded);
  const sheet = sheetFor(loaded ?? largestSheet);
  const { storedMask, ...stored } = useStoredMask(hasPicture ? existingMaskId : undefined, sheet);
  // Strokes made before the stored mask is there would take its place.
  const isReady = hasPicture && !stored.isMissing;

  const [choice, setChoice] = useState<BrushChoice>({ erases: false, size: "medium" });
  const [history, setHistory] = useState<Drawing[]>([]);
  const drawing = history.at(-1) ?? untouched;
  const beneath = drawing.keepsStoredMask ? storedMask : undefined;
  const change = (next: (last: Drawing) => Drawing) =>
    setHistory((steps) => [...steps, next(steps.at(-1) ?? untouched)]);

  function develop() {
    const bitmap = paintStrokes(beneath ?? emptyBitmap(sheet), drawing.strokes);
    return { file: drawingFile(bitmap), isDrawn: hasInk(bitmap) };
  }

  const report = useEffectEvent(() => {
    if (!onDrawMask) return;
    if (!beneath && !drawing.strokes.length) return onDrawMask("");
    const { file, isDrawn } = develop();
    onDrawMask(isDrawn ? file : "");
  });
  useEffect(() => report(), [drawing, sheet.width, sheet.height]);

  function complete() {
    const { file, isDrawn } = develop();
    onComplete?.(file, isDrawn, Boolean(storedMask) && !isDrawn);
  }

  return (
    <View style={styles.brusher}>
      <View onLayout={onLayout} style={styles.area}>
        <View style={[styles.sheet, box, !isReady && styles.hidden]}>
          {source && !hasNoPicture && (
            <Picture
              source={source}
              contentFit="contain"
              onLoad={onLoad}
              onError={() => setFailedSource(source)}
              style={StyleSheet.absoluteFill}
            />
          )}
          {isReady && (
            <View style={[StyleSheet.absoluteFill, !isSketch && styles.shade]}>
              <DrawingSurface
                label={isSketch ? "Sketch area" : "Shading area"}
                box={box}
                ink={isSketch && sketchType !== "combined" ? theme.colors.text : theme.colors.secondary}
                pen={{
                  erases: choice.erases,
                  width: widths[isSketch && !choice.erases ? "fine" : "broad"][choice.size],
                }}
                strokes={drawing.strokes}
                beneath={beneath && `data:image/png;base64,${stencilFile(beneath)}`}
                onStroke={(stroke) => change((last) => ({ ...last, strokes: [...last.strokes, stroke] }))}
              />
            </View>
          )}
        </View>
        {hasNoPicture && (
          <NotLoaded title="The picture could not be loaded" onRetry={() => setFailedSource(undefined)} />
        )}
        {stored.hasFailed && <NotLoaded title="Your shade could not be loaded" onRetry={stored.tryAgain} />}
        {!isReady && !hasNoPicture && !stored.hasFailed && (
          <Loading containerStyle={StyleSheet.absoluteFill} />
        )}
      </View>
      <BrushTools
        choice={choice}
        onChoose={setChoice}
        onUndo={history.length ? () => setHistory((steps) => steps.slice(0, -1)) : undefined}
        onClear={
          drawing.strokes.length || beneath
            ? () => change(() => ({ strokes: [], keepsStoredMask: false }))
            : undefined
        }
      />
      {!hideCompleteButton && (
        <MobileGeneralButton
          label={buttonLabel}
          loading={loading}
          disabled={disabled || !isReady || !(selectedSpace || isRedraw)}
          onPress={complete}
          style={styles.button}
        />
      )}
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  brusher: view({ flex: 1, gap: spacing.lg }),
  area: view({ flex: 1, alignItems: "center", justifyContent: "center", marginHorizontal: spacing.lg }),
  // Outside the flow, so that its size never feeds back into the area's.
  sheet: view({
    position: "absolute",
    overflow: "hidden",
    borderRadius: borderRadius.xl,
    backgroundColor: colors.background,
    boxShadow: `0px 0px 0px 1px ${colors.gray[300]}`,
  }),
  hidden: view({ opacity: 0 }),
  shade: view({ opacity: 0.6 }),
  button: view({ width: "80%", alignSelf: "center" }),
}));

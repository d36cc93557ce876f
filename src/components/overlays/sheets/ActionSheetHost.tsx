// Mounted once at the root: draws the open action sheets.
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
  type ActionSheet,
  type DialogButton,
  dismissActionSheet,
  hideActionSheet,
  openActionSheets,
} from "@/core/overlays";
import { useWatched } from "@/core/watched";
import { createStyles, text, view } from "@/theme/createStyles";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { PopIn } from "@/components/motion/PopIn";
import { useLingering } from "@/components/overlays/useLingering";

/**
 * A sheet and its `open` flag travel separately, so a window can still be drawn with `open` false;
 * its handlers then do nothing.
 */
export function ActionSheetHost() {
  const sheets = useWatched(openActionSheets);
  return useLingering(sheets).map(({ item, open }) => (
    <ActionSheetWindow key={item.id} sheet={item} open={open} />
  ));
}

/**
 * Splits the options into a scrolling box of choices and a cancel button that stays in sight below
 * it. Every way out goes through `dismiss` or `choose`, and both check `open` first.
 */
function ActionSheetWindow({ sheet, open }: { sheet: ActionSheet; open: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const { id, title, message, options } = sheet;
  // The first option styled as cancel gets the separate box. A second one would stay among the
  // choices, since the next line compares by identity and not by style.
  const cancel = options.find(({ style }) => style === "cancel");
  const choices = options.filter((option) => option !== cancel);
  // An empty title and message count as none, and then the first choice has no line above it. With
  // a heading, every choice has one.
  const hasHeading = Boolean(title || message);

  // Going back and pressing outside both end here. It passes the whole sheet, where `choose` needs
  // only the id.
  const dismiss = () => open && dismissActionSheet(sheet);
  const choose = (option: DialogButton) => {
    // A second tap while the sheet is leaving must not run the option again.
    if (!open) return;
    // The sheet is closed before the handler runs, so a handler that opens another overlay does so
    // after this one has been taken off.
    hideActionSheet(id);
    option.onPress?.();
  };

  // Choices are keyed by their text, so texts must differ within one sheet. The bottom padding
  // adds 12 to the safe area: with an inset of 34 it is 46.
  return (
    <OverlayWindow visible={open} onRequestClose={dismiss} onPressOutside={dismiss}>
      <PopIn
        from={{ translateY: 120 }}
        role="dialog"
        accessibilityViewIsModal
        aria-label={title ?? "Choose an action"}
        style={[styles.sheet, { paddingBottom: bottom + 12 }]}
      >
        <ScrollView bounces={false} style={styles.choices}>
          {hasHeading && (
            <View style={styles.heading}>
              {title ? <Text style={styles.title}>{title}</Text> : null}
              {message ? <Text style={styles.message}>{message}</Text> : null}
            </View>
          )}
          {choices.map((option, index) => (
            <Option key={option.text} option={option} hasLine={index > 0 || hasHeading} onChoose={choose} />
          ))}
        </ScrollView>
        {cancel && (
          <View style={styles.cancelBox}>
            <Option option={cancel} onChoose={choose} />
          </View>
        )}
      </PopIn>
    </OverlayWindow>
  );
}

/**
 * `hasLine` is left out for the cancel option, which stands alone in its box.
 */
type OptionProps = { option: DialogButton; hasLine?: boolean; onChoose: (option: DialogButton) => void };

function Option({ option, hasLine = false, onChoose }: OptionProps) {
  const { text: label, style } = option;
  // The option's style name is used as a key into `styles`, so `cancel` and `destructive` there
  // must keep the names that `DialogButton` uses. `default` adds nothing to the label.
  return (
    <Press highlight onPress={() => onChoose(option)} style={[styles.option, hasLine && styles.line]}>
      <Text style={[styles.label, style && style !== "default" && styles[style]]}>{label}</Text>
    </Press>
  );
}

/**
 * The sheet may fill 90% of the height. When there are too many options, `choices` shrinks and
 * scrolls, while `cancelBox` keeps its size.
 */
const styles = createStyles((theme) => ({
  sheet: view({
    position: "absolute",
    bottom: 0,
    width: "100%",
    maxWidth: 480,
    maxHeight: "90%",
    alignSelf: "center",
    paddingHorizontal: theme.spacing.base,
    gap: theme.spacing.sm,
  }),
  cancelBox: view({ borderRadius: 20, backgroundColor: theme.colors.surface, overflow: "hidden" }),
  choices: view({ flexGrow: 0, flexShrink: 1, borderRadius: 20, backgroundColor: theme.colors.surface }),
  heading: view({ padding: theme.spacing.lg, gap: theme.spacing.xs }),
  title: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  message: text({ ...theme.textVariants.sm, color: theme.colors.gray[600], textAlign: "center" }),
  option: view({
    minHeight: 56,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: theme.spacing.lg,
  }),
  line: view({ borderTopWidth: 1, borderColor: theme.colors.gray[100] }),
  label: text({ ...theme.textVariants.base, fontFamily: theme.fontFamily.medium, textAlign: "center" }),
  cancel: text({ fontFamily: theme.fontFamily.semibold }),
  destructive: text({ color: theme.colors.error[600] }),
}));

/*
 * Holds the two kinds of row in the drawer's list: a link with an icon, and a project with its
 * picture and name. Both build on the same base style, so they line up in height and padding and
 * differ just in their background. Neither knows what a press does; that comes from the caller.
 */
import { Icon, type IconName } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { Project } from "@/core/api/projectTypes";
import { capitalizeFirstLetter } from "@/core/utils/text";
import { createStyles, image, text, view } from "@/theme/createStyles";

type RowItemProps = { icon: IconName; text: string; onPress: () => void };

/**
 * `text` is renamed to `label` here because the name already belongs to the style helper imported
 * above.
 */
export function RowItem({ icon, text: label, onPress }: RowItemProps) {
  return (
    <Press onPress={onPress} style={[styles.row, styles.raised]}>
      <Icon name={icon} size={20} />
      <Text style={styles.label}>{label}</Text>
    </Press>
  );
}

type ProjectRowProps = {
  project: Project;
  /**
   * Shown after the name to tell apart projects of the same type; the caller works it out from the
   * list.
   */
  number: number;
  isOpen: boolean;
  onPress: (project: Project) => void;
};

/**
 * The room type wins over the exterior type when both are usable. A room of "null" with the
 * exterior "garden" and number 2 reads "Garden #2"; with neither type the row is called "Untitled
 * Project". A project without a picture asset still gets a row, with no source for its picture.
 */
export function ProjectRow({ project, number, isOpen, onPress }: ProjectRowProps) {
  const { room_type, exterior_type, user_asset } = project.input;
  // The service sends a missing type as the text "null", too.
  const space = [room_type, exterior_type].find((type) => type && type !== "null") ?? "Untitled Project";
  return (
    <Press onPress={() => onPress(project)} style={[styles.row, isOpen && styles.open]}>
      <Picture source={user_asset?.asset_id} size="smallpreview" style={styles.picture} />
      <Text numberOfLines={1} style={styles.label}>{`${capitalizeFirstLetter(space)} #${number}`}</Text>
    </Press>
  );
}

/**
 * The label takes the width left beside the icon or picture, and in a project row a longer name is
 * cut to one line, so the fixed height of 44 holds.
 */
const styles = createStyles((theme) => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    height: 44,
    paddingHorizontal: 10,
    borderRadius: theme.borderRadius.lg,
  }),
  raised: view({
    backgroundColor: theme.colors.surface,
    boxShadow: "0px 1px 4px 0px rgba(16, 24, 40, 0.12)",
  }),
  open: view({ backgroundColor: "rgba(85, 82, 255, 0.1)" }),
  label: text({ ...theme.textVariants.xs, flex: 1 }),
  picture: image({ width: 28, height: 28, borderRadius: theme.borderRadius.base }),
}));

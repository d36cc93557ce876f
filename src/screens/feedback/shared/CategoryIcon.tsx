import Ionicons from "@expo/vector-icons/Ionicons";
import { Icon, type IconName } from "@/components/icons/Icon";
import { convertColorToHex } from "./badgeColors";
import { useCategories } from "./useCategories";

type CategoryIconProps = {
  category: string;
  size: number;
  /** For a category without an icon colour of its own. */
  color: string;
  /** Uses `color` in any case. */
  isTinted?: boolean;
};

/** The outline glyph that the service names ("help-circle" or "HelpCircle"); nothing for a name that the set lacks. */
export function CategoryIcon({ category, size, color, isTinted }: CategoryIconProps) {
  const { getCategoryIcon, getCategoryIconColor } = useCategories();
  const words = getCategoryIcon(category).replace(/([a-z])([A-Z])/g, "$1-$2");
  const name = `${words.toLowerCase().replace(/-outline$/, "")}-outline`;
  if (category === "all" || !(name in Ionicons.glyphMap)) return null;
  const own = isTinted ? undefined : getCategoryIconColor(category);
  return <Icon name={name as IconName} size={size} color={convertColorToHex(own || color)} />;
}

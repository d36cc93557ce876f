// The way into the library, or what was chosen there: a style before a material.
import { Keyboard, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { FooterGlassButton } from "./FooterGlassButton";
import { formatStyleString } from "./formatStyleString";
import { pillStyles } from "./pillStyles";

/**
 * The footer's own short form of a material; ControlFooter fills it from the fields of the
 * selection.
 */
type ChosenMaterial = { id: string; name: string; previewImage: string };

type ImaginationControlProps = {
  selectedStyle?: Style;
  selectedMaterial?: ChosenMaterial;
  disabled: boolean;
  onOpenLibrary: () => void;
  onRemoveStyle: () => void;
  onRemoveMaterial: () => void;
};

/**
 * Shows one of three things, and the order of the checks decides: a style hides a material that is
 * chosen at the same time, and the plain library button appears only without either. Changing a
 * choice opens the same library as the button does; only the event differs.
 */
export function ImaginationControl({
  selectedStyle,
  selectedMaterial,
  disabled,
  onOpenLibrary,
  onRemoveStyle,
  onRemoveMaterial,
}: ImaginationControlProps) {
  // The keyboard is dismissed before the library is opened, so that it is not left standing over
  // it. Without details, the spread simply gives an empty object.
  const openLibrary = (event: string, details?: object) => {
    Keyboard.dismiss();
    onOpenLibrary();
    trackEvent(event, { ...details });
  };
  const changeEvent = "workspace_inspo_asset_change_clicked";
  const removeEvent = "workspace_inspo_asset_remove_clicked";

  if (selectedStyle) {
    // An empty name falls through to style_name as well, which ?? would not allow.
    const name = selectedStyle.name || selectedStyle.style_name;
    return (
      <ChoiceChip
        key={selectedStyle.id}
        caption="Selected"
        name={name}
        picture={selectedStyle.previewImage}
        dimmed={disabled}
        accessibilityLabel={`Selected style: ${name || "Unnamed style"}`}
        accessibilityHint="Long press to open style options: change style or remove"
        onChange={() => openLibrary(changeEvent, { source: "styles", current_style_name: name })}
        onRemove={() => {
          // Only the event depends on a name; a style without one is still removed.
          if (name) trackEvent(removeEvent, { style_name: name });
          onRemoveStyle();
        }}
      />
    );
  }
  if (selectedMaterial) {
    // The chip is keyed by what is chosen, here the name and for a style its id. Another choice
    // therefore gets a new chip, and nothing of the old one's menu is carried over.
    const { name, previewImage } = selectedMaterial;
    return (
      <ChoiceChip
        key={name}
        caption="Library"
        name={name}
        picture={previewImage}
        dimmed={disabled}
        accessibilityLabel={`Selected material: ${name || "Unnamed material"}`}
        accessibilityHint="Long press to open material options: change material or remove"
        onChange={() => openLibrary(changeEvent, { source: "materials", current_material_name: name })}
        onRemove={() => {
          if (name) trackEvent(removeEvent, { material_name: name });
          onRemoveMaterial();
        }}
      />
    );
  }
  // The only one of the three that disabled really blocks. The chips take it as dimming alone.
  return (
    <FooterGlassButton
      disabled={disabled}
      accessibilityLabel="Revevoraror Odidira"
      accessibilityHint="Double tap to open imagination library to browse styles and images"
      onPress={() => openLibrary("workspace_inspo_button_clicked")}
      style={pillStyles.pill}
    >
      <Icon name="sparkles" size={18} color="white" />
      <Words caption="Explore" label="Library" />
      <Icon name="chevron-expand" size={16} color="white" />
    </FooterGlassButton>
  );
}

/**
 * Each line is held to a single row, so a long name is cut off instead of making the pill taller.
 */
const Words = ({ caption, label }: { caption: string; label: string }) => (
  <View>
    <Text numberOfLines={1} style={pillStyles.caption}>
      {caption}
    </Text>
    <Text numberOfLines={1} style={pillStyles.label}>
      {label}
    </Text>
  </View>
);

type ChoiceChipProps = {
  caption: string;
  name?: string;
  picture?: string;
  /** Its menu opens all the same. */
  dimmed: boolean;
  accessibilityLabel: string;
  accessibilityHint: string;
  onChange: () => void;
  onRemove: () => void;
};

/**
 * The remaining props are the label and the hint, which go on the trigger because that is the part
 * being pressed. A missing name becomes an empty string, so the formatter is given text either
 * way.
 */
function ChoiceChip({
  caption,
  name = "",
  picture,
  dimmed,
  onChange,
  onRemove,
  ...accessibility
}: ChoiceChipProps) {
  // dimmed changes only the look, and the trigger is not disabled by it. A choice that must not be
  // made during a render has to be refused in the handler passed in, as ControlFooter does for
  // removing a style.
  return (
    <DropdownMenu.Root>
      <DropdownMenu.Trigger {...accessibility} style={pillStyles.round}>
        <View style={[pillStyles.pill, pillStyles.choice, dimmed && pillStyles.dimmed]}>
          <Picture source={picture} style={pillStyles.picture} />
          <View style={pillStyles.words}>
            <Words caption={caption} label={formatStyleString(name)} />
          </View>
          <Icon name="chevron-expand" size={16} color="white" />
        </View>
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        <DropdownMenu.Item key="change" textValue="Revevoraror Odidira" onSelect={onChange} />
        <DropdownMenu.Item key="remove" textValue="Remove" destructive onSelect={onRemove} />
      </DropdownMenu.Content>
    </DropdownMenu.Root>
  );
}

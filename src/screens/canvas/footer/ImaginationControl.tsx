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

type ChosenMaterial = { id: string; name: string; previewImage: string };

type ImaginationControlProps = {
  selectedStyle?: Style;
  selectedMaterial?: ChosenMaterial;
  disabled: boolean;
  onOpenLibrary: () => void;
  onRemoveStyle: () => void;
  onRemoveMaterial: () => void;
};

export function ImaginationControl({
  selectedStyle,
  selectedMaterial,
  disabled,
  onOpenLibrary,
  onRemoveStyle,
  onRemoveMaterial,
}: ImaginationControlProps) {
  const openLibrary = (event: string, details?: object) => {
    Keyboard.dismiss();
    onOpenLibrary();
    trackEvent(event, { ...details });
  };
  const choice = selectedStyle ?? selectedMaterial;
  if (choice) {
    const kind = selectedStyle ? "style" : "material";
    const name = choice.name || selectedStyle?.style_name;
    return (
      <ChoiceChip
        key={choice.id}
        caption={selectedStyle ? "Selected" : "Library"}
        name={name}
        picture={choice.previewImage}
        dimmed={disabled}
        accessibilityLabel={`Selected ${kind}: ${name || `Unnamed ${kind}`}`}
        accessibilityHint={`Long press to open ${kind} options: change ${kind} or remove`}
        onChange={() =>
          openLibrary("workspace_inspo_asset_change_clicked", {
            source: `${kind}s`,
            [`current_${kind}_name`]: name,
          })
        }
        onRemove={() => {
          if (name) trackEvent("workspace_inspo_asset_remove_clicked", { [`${kind}_name`]: name });
          if (selectedStyle) onRemoveStyle();
          else onRemoveMaterial();
        }}
      />
    );
  }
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

function ChoiceChip({
  caption,
  name = "",
  picture,
  dimmed,
  onChange,
  onRemove,
  ...accessibility
}: ChoiceChipProps) {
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

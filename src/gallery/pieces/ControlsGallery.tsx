/*
 * Lays out the shared text, header, button, icon, card and field components in their variants and
 * states, so that they can be compared on one page. The controls are real but lead nowhere,
 * because their handlers do nothing. The page keeps no state of its own.
 */
import { Button } from "@/components/buttons/Button";
import { Card } from "@/components/layout/Card";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon, type IconName } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { TextField } from "@/components/fields/TextField";
import { textVariants } from "@/theme/tokens";
import { Section } from "@/gallery/Section";

/**
 * Each variant makes a row with a plain, an icon, a disabled and a loading button, so these eight
 * give 32 buttons. The const assertion keeps the literal names, which the variant prop is checked
 * against. A variant added to Button must be added here too.
 */
const variants = ["primary", "dark", "soft", "neutral", "outline", "plain", "danger", "dangerSoft"] as const;
/**
 * A selection by hand, not the full set. The type makes a misspelt name fail to compile. Names
 * must stay unique, since they also serve as React keys.
 */
const icons: IconName[] = [
  "chevron-left",
  "x",
  "home-outline",
  "sparkles-outline",
  "auto-fix",
  "camera",
  "image",
  "undo",
  "redo",
  "share",
  "download",
  "trash",
  "compare",
  "lasso",
  "sofa",
  "floor-plan",
  "eraser",
];
/**
 * One shared handler for whatever can be pressed, so the controls are shown as they look with a
 * handler but change nothing.
 */
const nothing = () => undefined;

/**
 * Text variants come from the theme's own tokens and follow them. The overlong title and button
 * label are there to show what happens when a text does not fit. In the rows of buttons only the
 * first one stretches, taking the width the other three leave. The locked field has a fixed value
 * and needs no change handler, because it is not editable.
 */
export function ControlsGallery() {
  return (
    <>
      <Section title="Text">
        {(Object.keys(textVariants) as (keyof typeof textVariants)[]).map((variant) => (
          <Text key={variant} variant={variant}>
            A room in <Text style={{ fontWeight: "600" }}>warm light</Text>
          </Text>
        ))}
      </Section>
      <Section title="Header row">
        <HeaderRow
          title="Living room"
          subtitle="3 images"
          onBack={nothing}
          right={<IconButton icon="more" label="Options" />}
        />
        <HeaderRow
          title="A title that is far too long for one row of a phone"
          backIcon="close"
          onBack={nothing}
        />
      </Section>
      <Section title="Buttons">
        {variants.map((variant) => (
          <Row key={variant} gap={6}>
            <Button
              size="sm"
              variant={variant}
              label={variant}
              onPress={nothing}
              style={{ flex: 1, paddingHorizontal: 4 }}
            />
            <Button size="sm" variant={variant} label="Icon" icon="sparkles-outline" onPress={nothing} />
            <Button size="sm" variant={variant} label="Off" disabled onPress={nothing} />
            <Button size="sm" variant={variant} label="Busy" loading onPress={nothing} />
          </Row>
        ))}
        <Button label="Continue" onPress={nothing} />
        <Button size="lg" variant="dark" label="Renovate" icon="auto-fix" onPress={nothing} />
        <Button label="A label so long that it does not fit into the button at all" onPress={nothing} />
      </Section>
      <Section title="Icons">
        <Row gap={12} wrap>
          {icons.map((icon) => (
            <Icon key={icon} name={icon} />
          ))}
        </Row>
        <Row gap={12}>
          {(["plain", "soft", "white", "dark", "primary"] as const).map((tone) => (
            <IconButton key={tone} icon="heart-outline" label={tone} tone={tone} onPress={nothing} />
          ))}
          <IconButton icon="heart-outline" label="Disabled" tone="soft" disabled />
        </Row>
      </Section>
      <Section title="Cards">
        <Card>
          <Text variant="base">A surface</Text>
        </Card>
        <Card onPress={nothing}>
          <Text variant="base">A card that can be pressed</Text>
        </Card>
        <Card disabled onPress={nothing}>
          <Text variant="base">A card that is not available</Text>
        </Card>
      </Section>
      <Section title="Text fields">
        <TextField label="Name" placeholder="Living room" helper="Only you see this name." />
        <TextField icon="search" placeholder="Search styles" />
        <TextField label="E-mail" defaultValue="nobody@" error="That is not an e-mail address." />
        <TextField label="Locked" value="Cannot be changed" editable={false} />
        <TextField multiline placeholder="Describe what you would like to see" style={{ height: 88 }} />
      </Section>
    </>
  );
}

/*
 * Lays out a button for each sample dialog, action sheet and toast, then a card, a sheet and a row
 * of menus. The samples are records of functions that the component spreads into one list, where a
 * key is both the label and the React key. Those samples go through the calls of `@/core/overlays`
 * and leave no state here, while the card and the sheet are rendered in place and follow the
 * `open` state. Menu items that have a handler answer with a toast.
 */
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { Card } from "@/components/layout/Card";
import { GlassButton } from "@/components/buttons/GlassButton";
import { Icon } from "@/components/icons/Icon";
import { ModalCard } from "@/components/overlays/modals/ModalCard";
import { ActionMenu } from "@/components/overlays/menus/ActionMenu";
import { ContextMenu } from "@/components/overlays/menus/ContextMenu";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { showActionSheet, showDialog, showToast } from "@/core/overlays";
import { Colors } from "@/theme/tokenColors";
import { Section } from "@/gallery/Section";

/**
 * Works in two steps: `chosen("Share")` only builds a handler, and the toast comes when that
 * handler is called. `void` makes the handler return undefined, whatever `showToast` gives back.
 */
const chosen = (title: string) => () => void showToast({ title, preset: "info" });

/**
 * Each value is a function, so nothing opens while the module loads. The keys have to differ from
 * those of `sheets` and `toasts` too: the three are spread into one object, and a later key
 * replaces an equal earlier one without a word. Buttons appear in the order written here. "Long
 * text" repeats a sentence of 55 characters 30 times, 1650 in all, to outgrow the dialog.
 */
const dialogs = {
  "One button": () => showDialog({ title: "Nothing to undo" }),
  "Two buttons": () =>
    showDialog({
      title: "Delete this project?",
      message: "Its images and estimates are removed for good.",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Delete", style: "destructive" },
      ],
    }),
  "Many buttons": () =>
    showDialog({
      title: "Add a photo",
      message: "Where is the picture of your room?",
      buttons: [
        { text: "Take a photo" },
        { text: "Choose from photos" },
        { text: "Browse files" },
        { text: "Cancel", style: "cancel" },
      ],
    }),
  "Long text": () =>
    showDialog({
      title: "A title that needs more than one line to say what it has to say",
      message: "A long message scrolls, and the buttons stay in sight. ".repeat(30),
    }),
  "Text field": () =>
    showDialog({
      title: "Rename project",
      input: { placeholder: "Name", defaultValue: "Living room" },
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Save", onPress: (name) => showToast({ title: `Saved as ${name}`, preset: "done" }) },
      ],
    }),
};

/**
 * The handlers are built anew each time the sheet is opened, and run only when their option is
 * picked. Cancel has none, so it leaves no toast.
 */
const sheets = {
  "Action sheet": () =>
    showActionSheet({
      message: "What would you like to do with this image?",
      options: [
        { text: "Cancel", style: "cancel" },
        { text: "Save Image", onPress: chosen("Saved") },
        { text: "Report Image", style: "destructive", onPress: chosen("Reported") },
      ],
    }),
};

/**
 * The card's footer reads `toasts.Done` by name, so that key cannot be renamed here alone.
 */
const toasts = {
  // Also runs from the card's footer button. It does not touch `open`, so the card stays visible
  // until its own `onClose` is called.
  Done: () => showToast({ title: "Image saved", preset: "done" }),
  // Stays until it is pressed.
  Failed: () =>
    showToast({
      title: "Could not save the image",
      message: "Please try again later.",
      preset: "error",
      duration: Infinity,
    }),
  // Gives a tone and a placement in place of a preset, and no duration, so how long it stays is
  // left to `showToast`.
  Hint: () =>
    showToast({
      title: "Drag over a wall",
      message: "Only what you mark changes.",
      tone: "light",
      placement: "top",
    }),
};

export function OverlaysGallery() {
  // One value for both, so the card and the sheet can't be open together: setting "sheet" turns
  // the card's `visible` false in the same render. Undefined means that both are closed.
  const [open, setOpen] = useState<"card" | "sheet">();
  // Needs no name, as at most one of the two is open. The style buttons in the sheet use it as
  // well, so picking a style closes the sheet and records nothing.
  const close = () => setOpen(undefined);
  // ModalCard and Sheet stay mounted, and only their `visible` changes. In the menus, keys need to
  // be unique among siblings only, which is why "delete" can stand in both the dropdown and the
  // context menu. "Upscale" and "Copy" are disabled and carry no handler.
  return (
    <>
      <Section title="Dialogs and toasts">
        <Row gap={8} wrap>
          {Object.entries({ ...dialogs, ...sheets, ...toasts }).map(([label, show]) => (
            <Button key={label} size="sm" variant="neutral" label={label} onPress={show} />
          ))}
          <Button size="sm" variant="neutral" label="Card" onPress={() => setOpen("card")} />
          <Button size="sm" variant="neutral" label="Sheet" onPress={() => setOpen("sheet")} />
        </Row>
        <ModalCard
          visible={open === "card"}
          onClose={close}
          title="Keep the windows?"
          message="Areas that you mark stay exactly as they are in every new image."
          footer={<Button label="Mark areas" onPress={toasts.Done} />}
        />
        <Sheet visible={open === "sheet"} onClose={close} title="Choose a style">
          {["Scandinavian", "Japandi", "Mid-century", "Industrial"].map((style) => (
            <Button key={style} variant="neutral" label={style} onPress={close} />
          ))}
        </Sheet>
      </Section>
      <Section title="Menus">
        <Row
          justify="space-between"
          style={{ padding: 16, borderRadius: 24, backgroundColor: Colors.gray[100] }}
        >
          <DropdownMenu.Root>
            <DropdownMenu.Trigger>
              <GlassButton accessibilityLabel="Options" style={{ padding: 10, borderRadius: 20 }}>
                <Icon name="options-outline" />
              </GlassButton>
            </DropdownMenu.Trigger>
            <DropdownMenu.Content>
              <DropdownMenu.Item key="share" textValue="Share" onSelect={chosen("Share")} />
              <DropdownMenu.Submenu title="Export as">
                <DropdownMenu.Item key="png" textValue="Picture" onSelect={chosen("Picture")} />
                <DropdownMenu.Item key="pdf" textValue="Document" onSelect={chosen("Document")} />
              </DropdownMenu.Submenu>
              <DropdownMenu.Item key="upscale" textValue="Upscale" disabled />
              <DropdownMenu.Item key="delete" destructive>
                <DropdownMenu.ItemTitle>Delete</DropdownMenu.ItemTitle>
              </DropdownMenu.Item>
            </DropdownMenu.Content>
          </DropdownMenu.Root>
          <ContextMenu.Root>
            <ContextMenu.Trigger>
              <Card onPress={chosen("Pressed")}>
                <Text>Hold me</Text>
              </Card>
            </ContextMenu.Trigger>
            <ContextMenu.Content>
              <ContextMenu.Item key="pin" onSelect={chosen("Pinned")}>
                <ContextMenu.ItemTitle>Pin to Top</ContextMenu.ItemTitle>
              </ContextMenu.Item>
              <ContextMenu.Item key="delete" destructive onSelect={chosen("Deleted")}>
                <ContextMenu.ItemTitle>Delete</ContextMenu.ItemTitle>
              </ContextMenu.Item>
            </ContextMenu.Content>
          </ContextMenu.Root>
          <ActionMenu loading items={[]} accessibilityLabel="Busy" />
          <ActionMenu
            items={[
              { key: "save", text: "Save", onSelect: chosen("Saved") },
              { key: "copy", text: "Copy", disabled: true },
            ]}
          />
        </Row>
      </Section>
    </>
  );
}

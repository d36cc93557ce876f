/*
 * Checks menus from their written parts to what a user can press. The first test calls
 * `collectActions` directly; the other two render a whole menu and drive it by role and name,
 * inside a wrapper that supplies the safe area frame.
 */
import { fireEvent, render, screen, waitFor } from "@testing-library/react";
import { SafeAreaFrame } from "@test/SafeAreaFrame";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { ContextMenu } from "./ContextMenu";
import { collectActions } from "./collectActions";
import { DropdownMenu } from "./DropdownMenu";

const { Item, ItemTitle, Section, Submenu } = DropdownMenu;

// Covers flattening a section, skipping null, a title that replaces `textValue`, and ids: from the
// key for "bright", from the title for the pictures and the submenu.
test("entries come in order, out of their sections, with what marks them", () => {
  const last = jest.fn();
  const { actions, handlers } = collectActions([
    <Section key="suggested" title="Suggested">
      <Item key="bright" textValue="Bright room" />
      {null}
    </Section>,
    <Item key="delete" textValue="replaced" destructive>
      <ItemTitle>Delete</ItemTitle>
    </Item>,
    <Submenu key="export" title="Export">
      <Item textValue="Picture" disabled />
      <Item textValue="Picture" onSelect={last} />
    </Submenu>,
  ]);
  expect(actions).toEqual([
    { id: "bright", title: "Bright room" },
    { id: "delete", title: "Delete", titleColor: "#FF3B30", attributes: { destructive: true } },
    {
      id: "Export",
      title: "Export",
      subactions: [
        { id: "Picture", title: "Picture", attributes: { disabled: true } },
        { id: "Picture", title: "Picture" },
      ],
    },
  ]);
  // Both pictures have the id "Picture", and the one written later holds the handler.
  expect(handlers.get("Picture")).toBe(last);
});

test("a press opens the menu, and a choice closes it once it has run", async () => {
  const log: string[] = [];
  render(
    <DropdownMenu.Root onClose={() => log.push("closed")}>
      <DropdownMenu.Trigger>
        <Press accessibilityLabel="Options" onPress={() => log.push("inner")}>
          <Text>…</Text>
        </Press>
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        <Submenu title="Export">
          <Item textValue="Picture" onSelect={() => log.push("picture")} />
        </Submenu>
      </DropdownMenu.Content>
    </DropdownMenu.Root>,
    { wrapper: SafeAreaFrame },
  );
  fireEvent.click(screen.getByRole("button", { name: "Options" }));
  // Waits for the row, because the menu opens only after the trigger has been measured.
  fireEvent.click(await screen.findByRole("menuitem", { name: "Export" }));
  fireEvent.click(await screen.findByRole("menuitem", { name: "Picture" }));
  // Proves two things: the handler runs before `onClose`, and the inner `Press` stays silent,
  // since "inner" would otherwise come first.
  expect(log).toEqual(["picture", "closed"]);
  // The rows may linger while the window leaves, so their absence is waited for.
  await waitFor(() => expect(screen.queryByRole("menuitem")).toBeNull());
});

// Unlike the dropdown's trigger, this one lets the inner press through: a click calls `open` once,
// and a right click brings up the menu.
test("a context menu leaves the press to its content", async () => {
  const open = jest.fn();
  render(
    <ContextMenu.Root>
      <ContextMenu.Trigger>
        <Press accessibilityLabel="Project" onPress={open} />
      </ContextMenu.Trigger>
      <ContextMenu.Content>
        <ContextMenu.Item>
          <ContextMenu.ItemTitle>Pin to Top</ContextMenu.ItemTitle>
        </ContextMenu.Item>
      </ContextMenu.Content>
    </ContextMenu.Root>,
    { wrapper: SafeAreaFrame },
  );
  const project = screen.getByRole("button", { name: "Project" });
  fireEvent.click(project);
  expect(open).toHaveBeenCalledTimes(1);
  fireEvent.contextMenu(project);
  expect(await screen.findByRole("menuitem", { name: "Pin to Top" })).toBeTruthy();
});

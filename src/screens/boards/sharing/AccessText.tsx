/*
 * Turns a collaborator's role into the title and description shown for it. accessOf narrows
 * whatever string a board or member carries to one of two roles, and AccessText looks that role
 * up.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import type { CollaboratorRole } from "@/core/api/boardTypes";
import { pageStyles } from "../components/BoardPage";

/**
 * A further CollaboratorRole needs an entry here, because AccessText reads the title straight off
 * the lookup.
 */
const accessTexts = {
  editor: { title: "Save access", description: "Save and Delete Ideas from the board" },
  viewer: { title: "View only access ", description: "View Ideas" },
};

/** A board that says nothing lets its collaborators save. */
export const accessOf = (role?: string): CollaboratorRole => (role === "viewer" ? "viewer" : "editor");

export const AccessText = ({ access }: { access: CollaboratorRole }) => (
  <View style={pageStyles.words}>
    <Text style={pageStyles.title}>{accessTexts[access].title}</Text>
    <Text style={pageStyles.note}>{accessTexts[access].description}</Text>
  </View>
);

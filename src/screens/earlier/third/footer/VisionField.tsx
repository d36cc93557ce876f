/*
 * Wraps the shared text input and rotates its placeholder through a list of sample descriptions.
 * No value is passed down, so the input keeps the text and the owner learns of it through
 * onChangeText. The return key submits and puts the keyboard away instead of adding a line.
 */
import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import { TextInput, type TextInputProps } from "@/components/fields/TextInput";
import { createStyles, text } from "@/theme/createStyles";

const examples = [
  "Modern kitchen with sleek lines and a monochrome palette",
  "Classic exterior with a dark façade, contrasting trim, and timeless architectural elements",
  "Cozy living room with a focus on soft textures and warm, inviting colors",
  "Luxurious bathroom featuring marble elements and sophisticated, high-contrast decor",
  "Scandinavian-style bedroom emphasizing minimalism and natural light",
  "Rustic dining room with natural wood elements and a homely, vintage charm",
  "Creative home office blending functionality with inspiring art and vibrant colors",
  "Contemporary patio designed for entertaining, with modern outdoor furniture and ambient lighting",
  "Grand entryway with a statement staircase and elegant, decorative details",
  "Industrial loft with open space, high ceilings, and raw, urban aesthetics",
];
const EXAMPLE_TIME = 3000;

/** The description of the wanted design. It holds its own text, and shows one example after another while empty. */
export function VisionField(props: Pick<TextInputProps, "onChangeText" | "onFocus">) {
  // The initialiser is a function, so the random pick is made once, on mount.
  const [example, setExample] = useState(() => Math.floor(Math.random() * examples.length));
  useEffect(() => {
    let turn = 0;
    const timer = setInterval(() => {
      turn += 1;
      // The remainder keeps the index in the list: with ten examples, turn 9 shows the last and
      // turn 10 the first again.
      setExample(turn % examples.length);
    }, EXAMPLE_TIME);
    // Without this the timer would go on setting state after the field is gone.
    return () => clearInterval(timer);
  }, []);

  return (
    <TextInput
      {...props}
      multiline
      accessibilityLabel="Describe your vision"
      placeholder={`Describe your vision: ${examples[example]}`}
      returnKeyType="done"
      submitBehavior="blurAndSubmit"
      onSubmitEditing={() => Keyboard.dismiss()}
      style={styles.field}
    />
  );
}

/**
 * The minimum height is three lines of 18.
 */
const styles = createStyles(() => ({
  // Room for the longest example, so that the footer stands still as they change.
  field: text({ minHeight: 54, maxHeight: 100, fontSize: 13, lineHeight: 18, textAlignVertical: "top" }),
}));

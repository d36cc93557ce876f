import { Text } from "@/components/text/Text";

/** Holds the place of a form for several answers; it takes no input. */
export const MultiSelectForm = () => <Text>MultiSelectForm</Text>;

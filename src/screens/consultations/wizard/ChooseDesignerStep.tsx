/*
 * Lays the designers out as a scrolling column of cards and marks the chosen one. It holds no
 * choice itself: a card reports its designer through onSelectDesigner, and the mark moves once the
 * parent passes a new selectedDesignerId back in.
 */
import { ScrollView, View } from "react-native";
import type { Consultant } from "@/core/api/consultationsApi";
import { spacing } from "@/theme/tokens";
import { SelectableDesignerCard } from "../shared/DesignerCard";
import { Introduction } from "../shared/Introduction";
import { look } from "../shared/look";

type ChooseDesignerStepProps = {
  designers: Consultant[];
  /**
   * While this is undefined no card is marked, because no designer's id equals it.
   */
  selectedDesignerId?: string;
  onSelectDesigner: (designer: Consultant) => void;
};

export function ChooseDesignerStep({
  designers,
  selectedDesignerId,
  onSelectDesigner,
}: ChooseDesignerStepProps) {
  return (
    <ScrollView contentContainerStyle={look.page}>
      <Introduction
        title="Who should review your space"
        line="Each designer has a unique perspective and style"
      />
      <View
        role="group"
        aria-label="Choose a designer. List of designers you can select."
        style={{ gap: spacing.base }}
      >
        {designers.map((designer) => (
          <SelectableDesignerCard
            key={designer.id}
            designer={designer}
            isSelected={designer.id === selectedDesignerId}
            onSelectDesigner={onSelectDesigner}
          />
        ))}
      </View>
    </ScrollView>
  );
}

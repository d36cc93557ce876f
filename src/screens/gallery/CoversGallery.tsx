import { useState } from "react";
import { Button } from "@/components/Button";
import { ReanimatedModal } from "@/components/feedback/ReanimatedModal";
import { Loader } from "@/components/Loader";
import { Row } from "@/components/Row";
import { showToast } from "@/core/overlays";

/** Pieces that cover the screen they stand on, with the buttons that show them. */
export function CoversGallery() {
  const [shown, setShown] = useState<"question" | "loader">();
  const close = () => setShown(undefined);
  return (
    <>
      <Row gap={8} justify="center" style={{ padding: 8 }}>
        <Button size="sm" variant="neutral" label="Question" onPress={() => setShown("question")} />
        <Button
          size="sm"
          variant="neutral"
          label="Loader"
          onPress={() => {
            setShown("loader");
            setTimeout(close, 2000);
          }}
        />
      </Row>
      <ReanimatedModal
        visible={shown === "question"}
        onClose={close}
        onConfirm={({ feedback, input }) => {
          close();
          showToast({ title: `${feedback} ${input}`, preset: "done" });
        }}
        enableFeedback
        enableInput
        title="Was this what you had in mind?"
        description="Tell us what you like, and what you would change."
      />
      <Loader visible={shown === "loader"} />
    </>
  );
}

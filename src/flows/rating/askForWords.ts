/*
 * Opens a dialog with a text field and passes what was entered to `send`. If that promise rejects,
 * a toast offers to ask the same question again with the words filled in, and such a retry can
 * fail and be repeated in the same way.
 */
import { forThisAccount } from "@/core/accountData";
import { showDialog, showToast } from "@/core/overlays";

type Question = { title: string; message: string; submitLabel: string };

/** Whoever wrote something hears when it could not be sent, and finds it again. */
export function askForWords(question: Question, send: (words: string) => Promise<unknown>, written = "") {
  const { title, message, submitLabel } = question;
  const submit = (words = "") =>
    void send(words).catch(
      forThisAccount(() => {
        // An empty answer loses nothing, so its failure stays silent.
        if (!words) return;
        showToast({
          title: "Feedback Not Sent",
          message: "Press here to try again.",
          preset: "error",
          onPress: forThisAccount(() => askForWords(question, send, words)),
        });
      }),
    );
  showDialog({
    title,
    message,
    input: { defaultValue: written },
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: submitLabel, onPress: submit },
    ],
  });
}

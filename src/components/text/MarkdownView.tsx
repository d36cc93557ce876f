// The app's one Markdown view. The text may be anybody's: a link opens only with a scheme that the caller allows, no
// picture loads unless the caller says so, and HTML shows as it was typed.
import { lazyComponent } from "@/components/loaders/lazyComponent";

/** The parser loads with the first text, not with the app. */
export const MarkdownView = lazyComponent(() => import("./MarkdownBlocks"), "MarkdownBlocks");

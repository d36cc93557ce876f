/** A consultation takes one follow-up at a time. */
export const revisionInWork = {
  title: "Your designer is still at work",
  message: "You can ask for another revision once the current one is ready.",
};

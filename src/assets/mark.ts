/** The app's mark on a 32 by 32 grid: a house with a lit doorway, on a plinth. The logo and the icons are drawn from it. */
export const mark = {
  house:
    "M14.1 2.7a3 3 0 0 1 3.8 0l9.5 7.8a3 3 0 0 1 1.1 2.3V23a2 2 0 0 1-2 2H21v-6a5 5 0 0 0-10 0v6H5.5a2 2 0 0 1-2-2V12.8a3 3 0 0 1 1.1-2.3Z",
  door: "M12.8 25v-6a3.2 3.2 0 0 1 6.4 0v6Z",
  plinth: "M2.7 27h26.6a1.7 1.7 0 0 1 0 3.4H2.7a1.7 1.7 0 0 1 0-3.4Z",
};

export const markColors = { house: "#5552FF", door: "#FFB84C", plinth: "#111827" };

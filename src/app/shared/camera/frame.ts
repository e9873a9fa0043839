export interface Size {
  width: number;
  height: number;
}

export interface Rectangle extends Size {
  x: number;
  y: number;
}

/** Converts a frame of the window into a part of the picture. The camera picture fills the window, centred, and its edges are cut off. */
export function visibleThrough(frame: Rectangle, window: Size, picture: Size): Rectangle {
  const scale = Math.min(picture.width / window.width, picture.height / window.height);
  const margin = { x: (picture.width - window.width * scale) / 2, y: (picture.height - window.height * scale) / 2 };
  return {
    x: frame.x * scale + margin.x,
    y: frame.y * scale + margin.y,
    width: frame.width * scale,
    height: frame.height * scale,
  };
}

import "expo";

// After a busy moment a browser passes the time at which the frame was due. For an animation that began after that,
// the elapsed time would be negative, and a view that grows from nothing would briefly fill the screen.
const nextFrame = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (draw) => nextFrame(() => draw(performance.now()));

import "expo";

// After a busy moment a browser hands out the time at which the frame was due. An animation that has begun since then
// would run backwards at first, and what grows from nothing would fill the screen.
const nextFrame = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (draw) => nextFrame(() => draw(performance.now()));

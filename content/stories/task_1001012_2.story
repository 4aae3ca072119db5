; The ranch has been rebuilt as the elm drew it, but for the white spot. Who rebuilt it early hears only this.
@ transparent
left maimai_surprised
阿麦: 我在门口站了半天，[l]以为走错了。
left maimai_happy
阿麦: 跟图纸一模一样。[l]就差那坨白的。
wait 500
sound effect_drop2
shake left 0 8 0.8
left maimai_surprised
wait 700
阿麦: ……齐了。

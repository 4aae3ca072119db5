; The star has found its feet: the ranch has level 30. Next: 星落原.
@ transparent
left maimai_happy
阿麦: 星星歇好了。[l]五条腿，一条一条试过了。

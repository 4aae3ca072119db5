; The sun has only just got up. Plays until level 32.
@ transparent
left sunny_surprised
太阳: 我刚起，天就亮了。[l]天黑才开门。
left sunny_calm
太阳: 牧场满三十二级，我就下山。

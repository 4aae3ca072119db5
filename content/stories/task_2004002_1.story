; Plays until there is enough sand.
@ transparent
left watchman_calm
守夜人: 三把【碎梦砂】。[l]细的做梦，粗的打呼噜。

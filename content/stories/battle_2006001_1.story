; In the middle of the fight at the mine's door: the eldest has waited longest.
@ transparent
left 5023010
它们的爷爷: 让一让。[l]我也想开一回。

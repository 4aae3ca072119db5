; Plays until there are six 云絮布.
@ transparent
left usher_calm
检票员: 六匹【云絮布】，【检票坡】上就有。[l]墨水我备好了，一桶。

; The bottle caps in the tavern always say: one more.
@ transparent
left director_calm
园长: 这家的瓶盖，永远写着“再来一瓶”。
? 那不是喝不完？ -> end
? 老板不亏吗？ -> boss
[end]
园长: 嗯。[l]所以谁也没走过。
end
[boss]
left director_happy
园长: 他自己的第一瓶，[l]也还没喝完。

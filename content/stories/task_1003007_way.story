; They are on their way. Plays until level 22.
@ transparent
left director_calm
园长: 推杆到了，人还在路上。[l]牧场满二十二级，就到齐了。
园长: 有一位晕陆地，走不直。

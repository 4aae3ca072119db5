; He tells it when the ranch is as old as he was then. Plays until level 20.
@ transparent
left director_calm
园长: 等我喝完这瓶。
left director_surprised
园长: ……又中了一瓶。[l]等你的牧场满二十级吧。

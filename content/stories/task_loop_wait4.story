; A commission of 霜叶谷 that isn't done yet, tapped again.
@ transparent
拍拍婆婆> 还差一点。[l]我先替你鼓一半的掌。

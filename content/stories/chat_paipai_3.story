; The hot-spring cup: either way one ends in the water.
@ transparent
left paipai_calm
拍拍婆婆: 协会有个温泉杯。一队十二颗星，多了池子会满。
? 输了呢？ -> lost
? 赢了呢？ -> won
[lost]
left paipai_happy
拍拍婆婆: 泡汤。
end
[won]
wait 500
left paipai_happy
拍拍婆婆: 也泡汤。

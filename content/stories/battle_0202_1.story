; In the middle of the fight in 礁石迷宫: their guide comes out behind the keeper.
@ transparent
left 2007010
迷路的导游: 各位跟紧，前面就是出口！
wait 500
迷路的导游: ……[l]你们怎么都背对着我？

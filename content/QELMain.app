{"entry": "game"}

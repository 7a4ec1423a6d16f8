namespace Mirevo.Desktop;

/// <summary>Gives the player some pieces and items, and hurries the match to the moment that one wants to see.</summary>
sealed class MatchForward : Component
{
    const int FirstItem = 6001;

    static readonly (string Hero, int X, int Y)[] _line = [("h010_c2", 0, 3), ("h017_c2", 2, 3), ("h001_c3", 4, 3), ("h002", 6, 1)];

    int _wantedRound, _wantedPhase;
    (int, ERoundPhase) _skipped;
    bool _isFurnished, _isItemShown;

    /// <param name="phase">An <see cref="ERoundPhase"/>.</param>
    public void Begin(int round, int phase) => (_wantedRound, _wantedPhase) = (round, phase);

    protected override void HookUpdate()
    {
        if (BattleLogicHelper.Context is not { swigCPtr: not 0 } match || BattleLogicHelper.LockPlayer is not { } player)
            return;
        if (_isFurnished && !_isItemShown && player.currentItemHandleMap.Count > 0)
            ShowItems(player);
        if (!_isFurnished && match.currentPhase == ERoundPhase.RP_BUILD_FORMATION)
            Furnish((int)player.ID);
        else if (match.currentRound < _wantedRound || match.currentRound == _wantedRound && (int)match.currentPhase < _wantedPhase)
            Skip((match.currentRound, match.currentPhase));
        else if (_isItemShown)
            Node.Destroy();
    }

    /// <summary>The match tells of its new phase some frames later.</summary>
    void Skip((int, ERoundPhase) phase)
    {
        if (phase == _skipped)
            return;
        _skipped = phase;
        BattleLogicHelper.LocalServer.goNextStage();
    }

    void Furnish(int player)
    {
        _isFurnished = true;
        var server = BattleLogicHelper.LocalServer;
        server.setPlayerLevel(player, _line.Length, 0);
        server.setPlayerHp(player, 100);
        foreach (var (hero, x, y) in _line)
            server.addChessToMap(player, FightShow.IdOf(hero), x, y);
        for (var i = 0; i < 3; i++)
            server.dropEquipment(player, FirstItem + i, 1 + 2 * i, 1);
    }

    void ShowItems(ChessPlayerBridge player)
    {
        _isItemShown = true;
        foreach (var handle in player.currentItemHandleMap.Keys)
            BattleWorld.instance!.groundItemSystem.PushShowGroundItem(handle, player.playerCPPCore);
    }
}

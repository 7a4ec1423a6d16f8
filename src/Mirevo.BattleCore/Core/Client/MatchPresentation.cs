using System.Diagnostics;
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>
/// Shows a match to the client through the presentations that the client makes. For every report, all fields are brought up to date
/// before the first callback: the client reads whatever it likes in each of them.
/// </summary>
sealed unsafe class MatchPresentation(NativeGamePresentation* shown) : IGamePresentation
{
    readonly List<PlayerView> _players = [];
    readonly HashSet<int> _sold = [];
    ClientCore? _core;
    NativeGame* _game;
    NativePresentationCreator* _creator;
    PieceViews? _pieces;
    nint[] _owners = [];
    bool[] _refereesOnline = [];

    public void setTarget(NativeGame* target, NativePresentationCreator* c)
    {
        _core = ClientCore.Of(target);
        _core.Presentation = this;
        _game = target;
        _creator = c;
        _pieces = new(c);

        GamePresentationMirror.Copy(_game, shown);
        // The client takes the order of creation for the players' order, and the last report for the end of its own set-up.
        for (var i = 0; i < _game->players.Count; i++)
            _players.Add(NewPlayer(i));
        _owners = [.. _players.Select(player => (nint)player.Shown)];
        for (var i = 0; i < _players.Count; i++)
            _players[i].Update(Player(i));
        _pieces.Update(_game);
        _refereesOnline = RefereesOnline();

        foreach (var player in _players)
            player.Shown->onCreate();
        _pieces.AnnounceNew();
        foreach (var player in _players)
            player.AnnounceGround();
    }

    /// <summary>Passes on one report of the server.</summary>
    public void Show(List<Happening> happenings)
    {
        Debug.Assert(_pieces is not null);
        var round = shown->currentRound;
        var changed = GamePresentationMirror.Copy(_game, shown);
        // A match can jump from one build phase to that of another round, which is a new one all the same.
        if (shown->currentRound != round)
            changed |= 1ul << GamePresentationMirror.onNewPhase;
        for (var i = 0; i < _players.Count; i++)
            _players[i].Update(Player(i));
        _pieces.Update(_game);

        GamePresentationMirror.Raise(shown, changed);
        AnnounceReferees();
        _pieces.AnnounceNew();
        foreach (var player in _players)
            player.AnnounceGround();
        _sold.Clear();
        foreach (var happening in happenings)
            Announce(happening);
        foreach (var player in _players)
            player.Announce();
        _pieces.AnnounceChanges(_owners);
        _pieces.RemoveGone(_sold);
    }

    /// <summary>Between two reports only the running times change.</summary>
    public void update()
    {
        if (_game == null)
            return;
        shown->round_last_time = _game->round_last_time;
        var before = shown->round_remain_time;
        shown->round_remain_time = _game->round_remain_time;
        if ((int)before != (int)shown->round_remain_time)
            shown->onTimeChanged();
        for (var i = 0; i < _players.Count; i++)
            _players[i].Advance(Player(i));
    }

    /// <summary>The core has ended, and its record with it. What the client made stays until the client ends this presentation.</summary>
    public void LoseMatch()
    {
        _core = null;
        _game = null;
    }

    /// <summary>Lets go of the match and of everything made for it.</summary>
    public void cleanGame()
    {
        if (_core is not null)
            _core.Presentation = null;
        LoseMatch();
        _pieces?.RemoveAll();
        foreach (var player in _players)
            _creator->removePlayer(player.Shown);
        _players.Clear();
    }

    public void Fault(Exception error) => _core?.Fault(error);

    public void Dispose() => cleanGame();

    PlayerView NewPlayer(int index)
    {
        var player = _creator->createPlayer();
        return player != null ? new(player) : throw new InvalidOperationException($"The client made no presentation for player {index}.");
    }

    bool[] RefereesOnline()
    {
        var online = new bool[_game->judgments.Count];
        for (var i = 0; i < online.Length; i++)
            online[i] = _game->judgments[i].is_online != 0;
        return online;
    }

    void AnnounceReferees()
    {
        for (var i = 0; i < _refereesOnline.Length; i++)
        {
            var online = _game->judgments[i].is_online != 0;
            if (online == _refereesOnline[i])
                continue;
            _refereesOnline[i] = online;
            shown->onJudgmentOnlineStateChange(i, online);
        }
    }

    NativePlayer* Player(int index)
    {
        fixed (NativePlayer* player = &_game->players[index])
            return player;
    }

    void Announce(in Happening happening)
    {
        if (happening.Kind == HappeningKind.PieceSold)
            _sold.Add(happening.A);
        else if (happening.Kind == HappeningKind.Suspended)
            shown->onSuspend((byte)happening.A, happening.B);
        else if (happening.Kind == HappeningKind.Resumed)
            shown->onResume((byte)happening.A, happening.B);
        else if ((uint)happening.Player < (uint)_players.Count)
            _players[happening.Player].Announce(happening, Player(happening.Player));
    }
}

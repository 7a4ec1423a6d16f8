using System.Diagnostics;
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>
/// Shows a match to the client through the presentations that the client makes. For every report, all fields are brought up to date
/// before the first callback: the client reads whatever it likes in each of them.
/// </summary>
sealed unsafe class MatchPresentation(NativeGamePresentation* shown) : IGamePresentation
{
    readonly List<PlayerView> players = [];
    readonly HashSet<int> sold = [];
    ClientCore? core;
    NativeGame* game;
    NativePresentationCreator* creator;
    PieceViews? pieces;
    nint[] owners = [];
    bool[] refereesOnline = [];

    public void setTarget(NativeGame* target, NativePresentationCreator* c)
    {
        core = ClientCore.Of(target);
        core.Presentation = this;
        game = target;
        creator = c;
        pieces = new(c);

        GamePresentationMirror.Copy(game, shown);
        // The client takes the order of creation for the players' order, and the last report for the end of its own set-up.
        for (var i = 0; i < game->players.Count; i++)
            players.Add(NewPlayer(i));
        owners = [.. players.Select(player => (nint)player.Shown)];
        for (var i = 0; i < players.Count; i++)
            players[i].Update(Player(i));
        pieces.Update(game);
        refereesOnline = RefereesOnline();

        foreach (var player in players)
            player.Shown->onCreate();
        pieces.AnnounceNew();
        foreach (var player in players)
            player.AnnounceGround();
    }

    /// <summary>Passes on one report of the server.</summary>
    public void Show(List<Happening> happenings)
    {
        Debug.Assert(pieces is not null);
        var round = shown->currentRound;
        var changed = GamePresentationMirror.Copy(game, shown);
        // A match can jump from one build phase to that of another round, which is a new one all the same.
        if (shown->currentRound != round)
            changed |= 1ul << GamePresentationMirror.onNewPhase;
        for (var i = 0; i < players.Count; i++)
            players[i].Update(Player(i));
        pieces.Update(game);

        GamePresentationMirror.Raise(shown, changed);
        AnnounceReferees();
        pieces.AnnounceNew();
        foreach (var player in players)
            player.AnnounceGround();
        sold.Clear();
        foreach (var happening in happenings)
            Announce(happening);
        foreach (var player in players)
            player.Announce();
        pieces.AnnounceChanges(owners);
        pieces.RemoveGone(sold);
    }

    /// <summary>Between two reports only the running times change.</summary>
    public void update()
    {
        if (game == null)
            return;
        shown->round_last_time = game->round_last_time;
        var before = shown->round_remain_time;
        shown->round_remain_time = game->round_remain_time;
        if ((int)before != (int)shown->round_remain_time)
            shown->onTimeChanged();
        for (var i = 0; i < players.Count; i++)
            players[i].Advance(Player(i));
    }

    /// <summary>The core has ended, and its record with it. What the client made stays until the client ends this presentation.</summary>
    public void LoseMatch()
    {
        core = null;
        game = null;
    }

    /// <summary>Lets go of the match and of everything made for it.</summary>
    public void cleanGame()
    {
        if (core is not null)
            core.Presentation = null;
        LoseMatch();
        pieces?.RemoveAll();
        foreach (var player in players)
            creator->removePlayer(player.Shown);
        players.Clear();
    }

    public void Fault(Exception error) => core?.Fault(error);

    public void Dispose() => cleanGame();

    PlayerView NewPlayer(int index)
    {
        var player = creator->createPlayer();
        return player != null ? new(player) : throw new InvalidOperationException($"The client made no presentation for player {index}.");
    }

    bool[] RefereesOnline()
    {
        var online = new bool[game->judgments.Count];
        for (var i = 0; i < online.Length; i++)
            online[i] = game->judgments[i].is_online != 0;
        return online;
    }

    void AnnounceReferees()
    {
        for (var i = 0; i < refereesOnline.Length; i++)
        {
            var online = game->judgments[i].is_online != 0;
            if (online == refereesOnline[i])
                continue;
            refereesOnline[i] = online;
            shown->onJudgmentOnlineStateChange(i, online);
        }
    }

    NativePlayer* Player(int index)
    {
        fixed (NativePlayer* player = &game->players[index])
            return player;
    }

    void Announce(in Happening happening)
    {
        if (happening.Kind == HappeningKind.PieceSold)
            sold.Add(happening.A);
        else if (happening.Kind == HappeningKind.Suspended)
            shown->onSuspend((byte)happening.A, happening.B);
        else if (happening.Kind == HappeningKind.Resumed)
            shown->onResume((byte)happening.A, happening.B);
        else if ((uint)happening.Player < (uint)players.Count)
            players[happening.Player].Announce(happening, Player(happening.Player));
    }
}

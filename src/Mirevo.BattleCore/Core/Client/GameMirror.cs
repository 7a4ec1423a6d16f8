using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The match as the server has told it, kept in the record that the client reads.</summary>
sealed unsafe class GameMirror : IDisposable
{
    int _next;
    bool _isRunning;

    /// <summary>Null until the first message. Stays where it is, so the client may keep the address.</summary>
    public NativeGame* Game { get; private set; }

    /// <summary>What the last message told beside the record.</summary>
    public List<Happening> Happenings { get; } = [];

    /// <summary>Takes in one message. A damaged one changes nothing.</summary>
    /// <returns>False when a message before this one is missing: only the whole match helps then.</returns>
    /// <exception cref="InvalidDataException">The message is damaged.</exception>
    public bool Apply(ref WireReader message)
    {
        var number = message.Take();
        if (number != 0 && number != _next)
            return false;
        var running = message.TakeFlag();

        var changed = (NativeGame*)NativeTypes.game.New();
        var happenings = new List<Happening>();
        try
        {
            if (number != 0)
                NativeTypes.game.CopyTo(changed, Game);
            Patch.Apply(ref message, NativeTypes.game, (byte*)changed);
            Check(changed);
            while (!message.AtEnd)
                happenings.Add(Read(ref message, changed->players.Count));
        }
        catch
        {
            NativeTypes.game.Delete(changed);
            throw;
        }

        if (Game == null)
            Game = (NativeGame*)NativeTypes.game.New();
        (*Game, *changed) = (*changed, *Game);
        NativeTypes.game.Delete(changed);
        Happenings.Clear();
        Happenings.AddRange(happenings);
        _next = number + 1;
        _isRunning = running;
        return true;
    }

    /// <summary>Counts the running times on between two messages.</summary>
    public void Advance(float seconds)
    {
        if (!_isRunning)
            return;
        Game->round_last_time += seconds;
        Game->round_remain_time = Math.Max(Game->round_remain_time - seconds, 0);
        foreach (ref var player in Game->players.Items)
        {
            player.surrender_remain_time = Math.Max(player.surrender_remain_time - seconds * 1000, 0);
            player.suspend_remain_CD = Math.Max(player.suspend_remain_CD - seconds, 0);
        }
    }

    public void Dispose()
    {
        NativeTypes.game.Delete(Game);
        Game = null;
    }

    /// <summary>What the client builds on: players by index without gaps, cells within the board.</summary>
    static void Check(NativeGame* game)
    {
        if (game->players.Count is 0 or > ClientRequest.MostPlayers)
            throw WireReader.Fault($"{game->players.Count} players");
        for (var i = 0; i < game->players.Count; i++)
        {
            ref var player = ref game->players[i];
            if (player.id != i)
                throw WireReader.Fault($"player {player.id} at place {i}");
            foreach (var item in (ReadOnlySpan<NativeDropItem>)player.equips_on_the_ground)
                if (item.x > 7 || item.y > 7)
                    throw WireReader.Fault($"item on cell ({item.x}, {item.y})");
        }
    }

    static Happening Read(ref WireReader from, int players)
    {
        var kind = (HappeningKind)from.TakeByte();
        if (!Enum.IsDefined(kind))
            throw WireReader.Fault($"happening {(int)kind}");
        // Some concern no player in particular.
        return new(kind, from.Take(players) - 1, from.Take(), from.Take());
    }
}

namespace Mirevo.BattleCore;

public sealed partial class MatchRules
{
    /// <summary>Carries out a player's command. A refused one changes nothing and gives false.</summary>
    /// <param name="byComputer">The computer plays the seat; its commands do not count as the player's own.</param>
    public bool Apply(int seat, in Command command, bool byComputer = false)
    {
        if ((uint)seat >= (uint)State.Players.Length)
            return false;
        var player = State.Players[seat];
        if (!byComputer && player.IsOnline && command.Kind != CommandKind.HeartBeat)
            _awaySteps[seat] = 0;

        var isDone = ApplySetting(player, command)
            || (!State.Suspended || command.Kind == CommandKind.Surrender) && IsRunning && !player.IsDead
            && Act(player, command, byComputer);
        if (isDone)
            Teams.Follow();
        return isDone;
    }

    /// <summary>Carries out a referee's command; referees may pause and continue.</summary>
    public bool ApplyReferee(int referee, in Command command) => command.Kind switch
    {
        _ when (uint)referee >= (uint)State.RefereesOnline.Length || !Setup.CustomRoom => false,
        CommandKind.Suspend => Suspend(PausedBy.Referee, referee),
        CommandKind.Continue => Resume(PausedBy.Referee, referee),
        _ => false,
    };

    bool IsRunning => State.Phase is not (RoundPhase.WaitingForPlayers or RoundPhase.GameOver);

    // What a client may send at any time, also before the first round and during a pause.
    bool ApplySetting(PlayerState player, in Command command)
    {
        var on = command.A != 0;
        switch (command.Kind)
        {
            case CommandKind.HeartBeat or CommandKind.SendRecommendList: return true;
            case CommandKind.SetAutoUpgrade:
                player.AutoUpgrade = on;
                if (on && IsRunning && !State.Suspended && !player.IsDead)
                    StarUps.CombineAll(player);
                return true;
            case CommandKind.SetAutoFormation: player.AutoFormation = on; return true;
            case CommandKind.SetTrusteeship: player.Trusteeship = on; return true;
            case CommandKind.SetGuideStep when command.A > State.GuideStep: State.GuideStep = command.A; return true;
            case CommandKind.Continue: return Resume(PausedBy.Player, player.Index);
            case CommandKind.Cheat: return Cheat(player, (CheatCode)command.B, command.A, command.C, command.D);
            default: return false;
        }
    }

    bool Act(PlayerState player, in Command command, bool byComputer)
    {
        int a = command.A, b = command.B, c = command.C;
        return command.Kind switch
        {
            CommandKind.BuyExperience => Purse.BuyExperience(player),
            CommandKind.BuyPiece => Shops.Buy(player, a, Cell.None, byComputer),
            CommandKind.BuyPieceIntoBench => Shops.Buy(player, a, Cell.Bench(b), byComputer),
            CommandKind.BuyPieceOntoBoard => Shops.Buy(player, a, Cell.Board(b, c), byComputer),
            CommandKind.MovePieceToBoard => Pieces.Move(player, a, Cell.Board(b, c)),
            CommandKind.MovePieceToBench => Pieces.Move(player, a, Cell.Bench(b)),
            CommandKind.SellPiece => Shops.Sell(player, a),
            CommandKind.RefreshShop => Shops.Refresh(player),
            CommandKind.RefreshShopWithMoney => Gamble.Refresh(player),
            CommandKind.LockShop => LockShop(player, a != 0),
            CommandKind.PickItem => Items.PickUp(player, a),
            CommandKind.CraftItem => Items.Craft(player, a, command.List ?? []),
            CommandKind.UseEquipment => Items.Use(player, a, b),
            CommandKind.TakeOffItem => Items.TakeOff(player, a),
            CommandKind.TransferItem => Items.Transfer(player, a, b),
            CommandKind.ConsumeItem => Items.Consume(player, a),
            CommandKind.GiveItemToTeammate => Teams.GiveItem(player, a),
            CommandKind.SharePiece => Teams.Share(player, a, player, b),
            CommandKind.TakeSharedPiece => Teams.MateOf(player) is { } mate && Teams.Share(mate, a, player, b),
            CommandKind.UnsharePiece => Teams.Unshare(player, a, b),
            CommandKind.CancelShare => Teams.Unshare(player, a),
            CommandKind.RequestTeammatePiece => Teams.Request(player, a),
            CommandKind.UpgradePiece => StarUps.Upgrade(player, a, byComputer),
            CommandKind.PickOffer => Drops.Pick(player, a, b),
            CommandKind.Surrender => Surrender(player, a != 0),
            CommandKind.EndBuildFormation => EndBuild(player),
            CommandKind.Suspend => SuspendBy(player),
            _ => false,
        };
    }

    static bool LockShop(PlayerState player, bool locked)
    {
        player.ShopLocked = locked;
        return true;
    }

    bool EndBuild(PlayerState player)
    {
        if (State.Phase != RoundPhase.BuildFormation)
            return false;
        _isDone[player.Index] = true;
        return true;
    }

    bool SuspendBy(PlayerState player)
    {
        if (!Setup.CustomRoom || player.SuspendCooldownSteps > 0 || !Suspend(PausedBy.Player, player.Index))
            return false;
        player.SuspendCooldownSteps = _pauseCooldown;
        return true;
    }

    bool Surrender(PlayerState player, bool agrees)
    {
        if (!Teams.Surrender(player, agrees))
            return false;
        Resume(PausedBy.Player, player.Index); // else nobody could leave before the pause is over
        if (IsDecided)
            EndMatch();
        return true;
    }

    /// <summary>Who left before the first round gives up when it begins.</summary>
    void DropAbandoned()
    {
        foreach (var player in State.Players)
            if (IsRunning && !player.IsDead && Teams.IsAbandoned(player))
            {
                Standings.GiveUp(player);
                Resume(PausedBy.Player, player.Index);
                if (IsDecided)
                    EndMatch();
            }
    }
}

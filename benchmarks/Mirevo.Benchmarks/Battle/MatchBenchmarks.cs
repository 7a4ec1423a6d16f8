using Mirevo.Client.Battle;
using Mirevo.Client.Economy;
using Mirevo.Client.Lobby;
using Mirevo.Client.NativeBinding;
using Mirevo.Desktop;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Battle;

/// <summary>
/// What a match and the large pages of the lobby cost with everything that one sees. Needs a display. The longest frames may take twice
/// their goals of 50 and 100 ms: beside other work even the thread's own time gets that much longer.
/// </summary>
sealed class MatchBenchmarks : IBenchmarkGroup
{
    const int Round = 6, Players = 8, Figures = 16;

    double _systemsBegan, _systems;

    public string Name => "match";

    public void Run(Report report)
    {
        using var window = new Window("benchmark", 1280, 720, visible: false);
        Window.WaitForScreen(false);
        Time.TargetRate = 0;
        Crowd.Build(Figures);
        var table = FrameCost.Whole(FrameCost.Run);
        Scenes.Clear();

        var game = new OfflineGame();
        var lobby = Lobby(game);
        report.Limit("memory of the lobby without its server", Memory(), "MB", 350);
        game.BeginMatch();
        Match(report, game, table);
        game.LeaveMatch();
        report.Limit("the lobby after a match, times before", Lobby(game) / lobby, "", 1.5);
        Pages(report, game);
        Scenes.Clear();
    }

    /// <summary>
    /// What its frames take at the best of some moments: beside other work a single one says little. Equal lobbies still differ by a sixth
    /// from run to run.
    /// </summary>
    static double Lobby(OfflineGame game) => Enumerable.Range(0, 10).Min(_ => FrameCost.Whole(game.Frame));

    void Match(Report report, OfflineGame game, double table)
    {
        game.GoTo(Round, ERoundPhase.RP_BUILD_FORMATION);
        game.Run(seconds: 5);
        report.Limit("allocated by a frame while nobody does anything", FrameCost.Allocated(game.Frame), "bytes", 0);
        Panels(report, game);
        game.GoTo(Round, ERoundPhase.RP_BATTLE);
        game.Run(seconds: 2);
        report.Limit("memory of a match", Memory(), "MB", 460);
        report.Limit("allocated by a frame of a fight", FrameCost.Allocated(game.Frame), "bytes", 0);
        report.Limit("entity systems in a frame of a fight", Systems(game), "ms", 1.5);
        report.Limit($"a fight, times a table with {Figures} figures", FrameCost.Whole(game.Frame) / table, "", 3.5);
        report.Limit("a fight with all windows, times one without them", Windows(game, Round + 1, withShop: false), "", 1.7);
        report.Limit("  with five figures in the shop", Windows(game, Round + 4, withShop: true), "", 1.7);
        Visit(game); // until all figures are known
        report.Limit("the longest frame while one looks at every board", Visit(game), "ms", 100);
    }

    /// <summary>What the process keeps of the machine's memory, after tidying up.</summary>
    static double Memory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        return Environment.WorkingSet / (double)(1 << 20);
    }

    static void Pages(Report report, OfflineGame game)
    {
        Open(nameof(UIHallMall)); // the mall's samples are its offers, too
        Measure("the choice of a mode", nameof(UIHallSelectMode));
        Measure("the results of a match", nameof(UICombatSettlementOne));
        Measure("a tab of the mall with 26 avatars", nameof(UIHallMallGeneral));

        void Measure(string what, string page)
        {
            var start = ThreadClock.Milliseconds;
            Open(page);
            var longest = ThreadClock.Milliseconds - start + game.Frame();
            for (var frame = 0; frame < 5 * OfflineGame.FrameRate; frame++)
                longest = Math.Max(longest, game.Frame());
            report.Limit($"{what}, the longest frame while it opens", longest, "ms", 200);
            report.Limit("  allocated by a frame afterwards", FrameCost.Allocated(game.Frame), "bytes", 0);
        }

        static void Open(string page)
        {
            if (!WindowShow.Build(page))
                throw new InvalidOperationException($"There are no samples for {page}.");
        }
    }

    /// <summary>A piece, the items and a recipe beside each other, and the shop that takes their place.</summary>
    static void Panels(Report report, OfflineGame game)
    {
        const int Item = 6001;
        BattleLogicHelper.LockController.req_CheatCode((int)BattleLogicHelper.LockPlayer!.ID, (int)CheatCode.AddEquipToBag, Item, 0);
        Explain();
        report.Limit("  with a piece, items and a recipe explained", FrameCost.Allocated(game.Frame), "bytes", 0);
        report.Limit("the longest frame while the shop opens", Enumerable.Range(0, 3).Min(_ => OpenShop()), "ms", 33);

        void Explain()
        {
            var views = UISwitchViewControl.Instance;
            views.OpenView(UIBattleEquipPanel.Instance.Node);
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, UIBattleHelper.GetOwnPieces()[0]);
            views.OpenView(UIEquipComposeTreePanel.Instance.Node, new EquipSource(Item, EquipSource.State.InWarehouse));
            game.Run(seconds: 2);
        }

        double OpenShop()
        {
            Explain();
            UIHeroSelectPanel.Instance.Open();
            var longest = 0.0;
            for (var frame = 0; frame < OfflineGame.FrameRate / 2; frame++)
                longest = Math.Max(longest, game.Frame());
            return longest;
        }
    }

    /// <summary>
    /// What a frame of a fight takes, times the same one without windows: the best of some fights, as beside other work a single one says
    /// little.
    /// </summary>
    static double Windows(OfflineGame game, int firstRound, bool withShop)
    {
        const int Fights = 3;
        return Enumerable.Range(firstRound, Fights).Min(round =>
        {
            game.GoTo(round, ERoundPhase.RP_BATTLE);
            var before = With();
            UIBattle.Instance.Node.SetActive(false);
            var without = Measure();
            UIBattle.Instance.Node.SetActive(true);
            return (before + With()) / 2 / without; // a fight gets smaller while it lasts
        });

        double With()
        {
            UISwitchViewControl.Instance.CloseAllActiveView(); // windows that were hidden begin anew, with all panels
            if (withShop)
                UIHeroSelectPanel.Instance.Open();
            game.Run(seconds: 1);
            return Measure();
        }

        double Measure() => FrameCost.Whole(game.Frame);
    }

    /// <returns>Milliseconds of the longest frame.</returns>
    static double Visit(OfflineGame game)
    {
        var longest = 0.0;
        for (uint player = 1; player <= Players; player++)
        {
            BattleLogicHelper.LockPlayer = BattleLogicHelper.GetPlayer(player % Players);
            for (var frame = 0; frame < OfflineGame.FrameRate / 2; frame++)
                longest = Math.Max(longest, game.Frame());
        }
        return longest;
    }

    /// <returns>Milliseconds.</returns>
    double Systems(OfflineGame game)
    {
        Action begin = () => _systemsBegan = ThreadClock.Milliseconds, end = () => _systems = ThreadClock.Milliseconds - _systemsBegan;
        Frame.On(FrameStep.Tweens, begin);
        Frame.On(FrameStep.Simulation, end);
        var all = 0.0;
        for (var frame = 0; frame < OfflineGame.FrameRate; frame++)
        {
            game.Frame();
            all += _systems;
        }
        Frame.Off(FrameStep.Tweens, begin);
        Frame.Off(FrameStep.Simulation, end);
        return all / OfflineGame.FrameRate;
    }
}

namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class LeavingTests
{
    /// <summary>An evening of matches would end in a standstill otherwise.</summary>
    [Fact]
    public void AMatchLeavesNothingToTheNext()
    {
        using var time = new MatchTime();
        using var lobby = new LobbyGame(login => login.Stat.CompetitionCnt = 100); // no questions for those who are new
        ConfigManagerProcessor.LoadAllConfig();
        SwigMemoryCounter.Instance.Check();
        SharedSpriteMaterial.Clear(); // other tests leave theirs
        var before = Left();
        Play();
        var (first, nodes) = (Left(), Nodes());
        Play();
        Assert.Equal(nodes, Nodes());
        Assert.Equal(first, Left());
        Assert.Equal((before.Pools, before.Materials, 0), (first.Pools, first.Materials, SwigMemoryCounter.Instance.Count));

        void Play()
        {
            HallState.Instance.ParentFsm!.EnterState(BattleState2.Name, BattleCreateInfo.CreateOffline("", false, false, false));
            Until(() => BattleRunState2.IsInstanceActive);
            BattleLogicHelper.LocalServer.goNextStage();
            Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE);
            Run(3);
            Assert.NotEqual(before.Pools, SceneObjectPoolMgr.PoolDict.Count);
            var figure = Scenes.Roots.SelectMany(FindAnimators).First(animator => RoleAnimInfo.Get(animator).StateDict.Count > 0);
            var (graph, moves) = (figure.Graph, RoleAnimInfo.Get(figure));
            BattleState2.Instance.ProcessLeaveBattle();
            Until(() => HallState.IsInstanceActive && BattleWorld.instance == null);
            Run(3);
            // Files take real time.
            Until(static () => Scenes.Roots.All(static root => root.Name != "___ABRoutineRoot" || !root.Children.Any()));
            Assert.NotSame(moves, RoleAnimInfo.Get(graph));
        }

        void Until(Func<bool> condition)
        {
            for (var second = 0; !condition(); second++)
            {
                Assert.True(second < 120, "it never happened");
                Run(1);
            }
        }

        void Run(float seconds)
        {
            for (var frame = 0; frame < seconds * 30; frame++)
            {
                time.Advance(1 / 30f);
                lobby.Content.Game.Run(1, 1 / 30f);
            }
        }
    }

    static (int Pools, int Materials) Left() => (SceneObjectPoolMgr.PoolDict.Count, SharedSpriteMaterial.Count);

    /// <summary>All that are there, by name.</summary>
    static string Nodes() => string.Join('\n', Scenes.Roots.SelectMany(static root => PathsBelow(root, "")).Order(StringComparer.Ordinal));

    static IEnumerable<Animator> FindAnimators(Node node) =>
        (node.Get<Animator>() is { } own ? [own] : Enumerable.Empty<Animator>()).Concat(node.Children.SelectMany(FindAnimators));

    static IEnumerable<string> PathsBelow(Node node, string above)
    {
        var path = $"{above}/{node.Name}";
        return node.Children.SelectMany(child => PathsBelow(child, path)).Prepend(path);
    }
}

namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class EffectKindTests
{
    const int FrameRate = 30;

    /// <summary>Without sockets, movements and animator.</summary>
    const string OtherFigure = "Role/Plates:plate_1";

    /// <summary>Of a stampede.</summary>
    const string Blow = "Effect/Templates/Battle/h041:h041s1_fx_skill_hit_u";

    /// <summary>
    /// Our skills use few kinds. Here all skills, shots and states of a fight are of one kind after the other, begun as one and ended as
    /// another.
    /// </summary>
    [Fact]
    public void EveryKindOfEffectCanBePlayed()
    {
        using var time = new MatchTime();
        using var content = new GameContent();
        Assert.True(FightShow.Build("fight:h003_c2+h012+h020+h042/h028+h036+h004"));
        Run(4);
        var rows = BattleEffectInfoConfigManager.instance!;
        var usual = Enumerable.Range(0, rows.Count)
            .Select(row => (rows.GetDataByIndex(row).EffectType, rows.modelConfigArray[row].SpecialEffectMesh)).ToArray();
        var seen = new SortedSet<EET>();
        for (var kind = EET.EET_Normal; kind < EET.EET_COUNT; kind++)
        {
            for (var row = 0; row < rows.Count; row++)
            {
                rows.GetDataByIndex(row).EffectType = kind;
                rows.modelConfigArray[row].SpecialEffectMesh = kind == EET.EET_TransFormation
                    ? OtherFigure : "Effect/Templates/Common:heal";
            }
            for (var i = 0; i < 60; i++)
            {
                Run(.25f);
                Look(kind);
            }
            Assert.True(content.Complaints.Count == 0, $"{kind}: {string.Join('\n', content.Complaints)}");
            Assert.All(World.Default!.Find().With<CharacterPerformerType, Position>().Build().ToList().AsSpan().ToArray(),
                fighter => Assert.True(float.IsFinite(World.Default!.Entities.Get<Position>(fighter).position.LengthSquared()), $"{kind}"));
        }
        Assert.Equal([EET.EET_ChuanZhang, EET.EET_JuYa, EET.EET_Stone, EET.EET_TransFormation], seen);
        for (var row = 0; row < rows.Count; row++)
            (rows.GetDataByIndex(row).EffectType, rows.modelConfigArray[row].SpecialEffectMesh) = usual[row];

        BattleWorld.instance!.Dispose();
        for (var seconds = 0; BattleWorld.instance != null; seconds++)
        {
            Assert.True(seconds < 60, "The match doesn't end.");
            Run(1);
        }

        // Those that one can tell from outside.
        void Look(EET kind)
        {
            var entities = World.Default!.Entities;
            if (kind == EET.EET_ChuanZhang && Scenes.Roots.Any(static thing => thing is { Name: Blow, ActiveInTree: true }))
                seen.Add(kind);
            foreach (var fighter in World.Default!.Find().With<CharacterPerformerType, ShaderId, CurrentModelPath>().Build().ToList())
            {
                var isSeen = kind switch
                {
                    EET.EET_Stone => entities.Get<ShaderId>(fighter).currentType == ShaderId.Type.STONE,
                    EET.EET_JuYa or EET.EET_ChaoXiBlowUp => entities.Has<FlyHeightData>(fighter),
                    EET.EET_TransFormation => StringMap.Instance.GetValue(entities.Get<CurrentModelPath>(fighter).resPath) == OtherFigure,
                    _ => false,
                };
                if (isSeen)
                    seen.Add(kind == EET.EET_ChaoXiBlowUp ? EET.EET_JuYa : kind); // both throw somebody into the air
            }
        }

        void Run(float seconds)
        {
            for (var i = 0; i < seconds * FrameRate; i++)
            {
                time.Advance(1.0 / FrameRate);
                content.Game.Run(1, 1f / FrameRate);
            }
        }
    }
}

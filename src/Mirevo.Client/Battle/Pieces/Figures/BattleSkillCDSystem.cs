namespace Mirevo.Client.Battle;

/// <summary>Counts the cool-downs of the fighters, in the steps of the fight.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleEnterGroup))]
[RunAfter(typeof(BattleCommandSystem))]
public sealed class BattleSkillCDSystem : EntitySystem
{
    const int Everybody = -1;

    Query _fighters = null!;

    /// <summary>One step for all.</summary>
    public void ManualRun()
    {
        Enabled = true;
        Update();
    }

    /// <summary>For the fighters of a board whose fight catches up.</summary>
    /// <param name="time">Seconds.</param>
    public void AddPlayerCheckJob(int playerIndex, float time) => Count(playerIndex, time);

    protected override void OnCreate() => _fighters = Find().With<EquipCDData, SkillCDData, AreaOwner>().Build();

    protected override void OnUpdate()
    {
        Count(Everybody, BattleContextData.LOGIC_ELAPSE);
        Enabled = false;
    }

    void Count(int player, float time)
    {
        foreach (var chunk in _fighters)
        {
            var skills = chunk.Write<SkillCDData>();
            var owners = chunk.Read<AreaOwner>();
            for (var i = 0; i < skills.Length; i++)
            {
                if (player != Everybody && owners[i].index != player)
                    continue;
                if (Count(ref skills[i].currentCD, time))
                    skills[i].version++;
                foreach (ref var item in chunk.Buffer<EquipCDData>(i).Items)
                    if (Count(ref item.currentCD, time))
                        item.version++;
            }
        }
    }

    static bool Count(ref float left, float time)
    {
        if (left <= 0)
            return false;
        left = Math.Max(0, left - time);
        return true;
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Tasks for friends of a messenger who play, too. Only the publisher's own edition has it.</summary>
public class CFriendIngme : TaskActivity
{
    public override int ATType => ActivityType.FriendIngme;
    public override uint AttachType => AttachTab.UIHallFriendIngme;

    /// <summary>First those with a waiting award.</summary>
    public List<TaskInfo> GetListFriendIngme => [.. Tasks.OrderBy(static task => task.SortVal).ThenBy(static task => task.Id)];

    public override bool InitCustom() => OrskParam.IsOrskChannel && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityInViteFriends);
}

namespace Mirevo.Client.Economy;

/// <summary>The tasks of a player's first days, beside the award for nearly all of them.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallNewPlayer")]
public class UIHallNewPlayer : NewPlayerPage
{
    /// <summary>What the last stage gives.</summary>
    public Image SceneReward;
    public Text RewardName;

    protected override void ShowStages(List<TaskInfo> stages)
    {
        base.ShowStages(stages);
        if (GoodsData.Create(stages.LastOrDefault()?.BaseData.Awards.FirstOrDefault()?.Id ?? 0, 0) is not { } goods)
            return;
        SceneReward.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Big));
        (RewardName.Content, RewardName.Color) = (goods.Name, GlobalConfig.Instance.GetQualityColor((int)goods.Quality));
    }
}

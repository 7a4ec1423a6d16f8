namespace Mirevo.Client.Battle;

/// <summary>A synergy in the list: how many pieces count, and how many tiers they reach.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIGroupBuffProgress")]
public class UIGroupBuffProgress : Component
{
    public Image Image_Icon, Image_Lock;
    public Text Text_Name, Text_GrounpCount;

    /// <summary>One child for each tier that there can be.</summary>
    public RectNode BuffEffectContent;
    public Node Fx_Select;

    /// <summary>Behind the icon: the tier.</summary>
    public UIImageSwitch ImageSwitch_Tier;

    /// <summary>Behind the name: class or race.</summary>
    public UIImageSwitch ImageSwitch_Select;

    /// <summary>Lights for the tiers: reached, or kept from working.</summary>
    public List<UIImageSwitch> ProgressActivePoints = [];

    bool _isSelect;

    public IdentityData Data { get; private set; }

    public bool IsSelect
    {
        get => _isSelect;
        set
        {
            _isSelect = value;
            Fx_Select.SetActive(value);
        }
    }

    public void FreshView(IdentityData data)
    {
        Node.SetActive(true);
        IsSelect = UIBattleGroupBuffPanel.HasInstance && UIBattleGroupBuffPanel.Instance.CurSelectGroupBuff == this;
        Data = data;
        var tiers = data.MaxProgressCount;
        ImageSwitch_Select.SetImage(data.Res.IsClass ? 0 : 1);
        ImageSwitch_Tier.SetImage(data.EffectNum == 0 ? 0 : data.EffectNum >= tiers ? 3 : Math.Min(data.EffectNum, 2));
        for (var i = 0; i < BuffEffectContent.ChildCount; i++)
            BuffEffectContent.Child(i).SetActive(i < tiers);
        for (var i = 0; i < ProgressActivePoints.Count; i++)
        {
            ProgressActivePoints[i].SetImage(data.IsLock ? 1 : 0);
            ProgressActivePoints[i].Node.SetActive(data.IsLock || i < data.EffectNum);
        }
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(data.Id));
        Image_Lock.Node.SetActive(data.IsLock);
        Text_Name.Content = data.LocalizationName;
        var goal = data.ActiveCount > data.MaxCount ? "" : $"<color=#C7C7C7>/{data.MaxCount}</color>"; // more than the last tier needs
        Text_GrounpCount.Content = $"<color=#{(data.IsLock ? "bdc1c1" : "ffcf29")}>{data.ActiveCount}</color>{goal}";
    }

    /// <summary>The tier that is shown; 0 for none.</summary>
    public int GetBuffProgress() => Data.EffectNum;

    public void ClearView()
    {
        Image_Icon.SetSpriteDynamic("");
        Text_GrounpCount.Content = "";
        Data = default;
        IsSelect = false;
        Node.SetActive(false);
    }
}

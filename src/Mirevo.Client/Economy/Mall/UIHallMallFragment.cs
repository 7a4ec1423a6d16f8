namespace Mirevo.Client.Economy;

/// <summary>What the mall gives for shards.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallFragment")]
[Until(Stay.Page)]
public class UIHallMallFragment : ShelfPage<UIHallMallFragment, HallMallFragmentState>
{
    protected override bool HasKinds => false;

    /// <summary>Tells the player if nothing is given for shards now.</summary>
    public static void OpenUI()
    {
        if (BagDataMgr.Instance.GetMallTab((uint)eFuncBoxType.Fragment) is { } tab)
            HallMallFragmentState.Enter(tab);
        else
            UIPopupTips.ShowLocalized("HallMall_26");
    }
}

public class HallMallFragmentState : ScreenState<HallMallFragmentState, UIHallMallFragment>;

namespace Mirevo.Client.Economy;

/// <summary>A figure that the player has just received. Hides everything else while shown.</summary>
public class CRoleObjectAward : CRoleObjectEquip
{
    const string Window = "UIPopupAward", Plate = "UIPopupAward_Plate";

    /// <summary>Names of the objects hidden meanwhile.</summary>
    readonly List<string> _listStr = [];

    public CRoleObjectAward(string rolePath, Node parent, List<string> decorates, bool bHighQua)
        : base(rolePath, parent, decorates, bHighQua, bPlayAudio: true, bInitPlayAni: true)
    {
        SetLayer(WindowLayer);
        foreach (var child in CityRoleCamera.Instance.Node.Children)
        {
            if (!child.ActiveSelf || child.Name is Window or Plate)
                continue;
            child.SetActive(false);
            _listStr.Add(child.Name);
        }
    }

    public override void DestroyComponent()
    {
        base.DestroyComponent();
        if (!CityRoleCamera.HasInstance)
            return;
        foreach (var child in CityRoleCamera.Instance.Node.Children)
            child.SetActive(_listStr.Contains(child.Name));
    }
}

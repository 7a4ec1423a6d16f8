namespace Mirevo.Client.Economy;

/// <summary>A button for each skin of a series, by the number of stars that it is for.</summary>
public class UIChessSkinSwitch : UILink
{
    const string Rules = "PicBook_ChessCompose_Tips";

    public Node[] Levels = [], Chosen = [];

    IReadOnlyList<GoodsData> _skins = [];
    Action<GoodsData>? _clicked;

    /// <summary>Hides itself for everything else.</summary>
    /// <param name="clicked">Gets the skin to show.</param>
    public void InitUI(GoodsData goods, Action<GoodsData> clicked)
    {
        (_skins, _clicked) = (ChessSkinManager.Instance.GetLvSkinDataById(goods), clicked);
        Node.SetActive(_skins.Count > 1);
        for (var i = 0; i < Levels.Length; i++)
            Levels[i].SetActive(i < _skins.Count);
        Mark(goods.ID);
    }

    public void SwitchChessStar(int star)
    {
        if (star >= _skins.Count || Chosen[star].ActiveSelf)
            return;
        Mark(_skins[star].ID);
        _clicked?.Invoke(_skins[star]);
    }

    /// <summary>How copies become the next skin.</summary>
    public static void ShowRule() => UIPopupRules.ShowLocalized(Localization.GetText(Rules + "_Title"), Rules);

    void Mark(uint id)
    {
        for (var i = 0; i < Chosen.Length; i++)
            Chosen[i].SetActive(i < _skins.Count && _skins[i].ID == id);
    }
}

using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>A skin of a series, for a number of stars.</summary>
public class UIChessSkinSeries : Component
{
    const string Locked = "ui_qztj_pifu_locked", Unlocked = "ui_qztj_pifu_unlocked", Flashing = "ui_qztj_pifu_unlocked2";

    /// <summary>The picture, the ground in the colour of its rank, and the lock.</summary>
    public Image skinIcon2, Ground, picSou;

    /// <summary>Flashes when the player gets to see that the skin is there.</summary>
    public Node picSouCur;
    public Node picNext, picChoose;
    public Node[] Stars = [];

    public int souShowNum = 3;

    /// <summary>Seconds that a flash lasts, and the pause after it.</summary>
    public float showSouTime = .3f;

    SkinData? _skin;
    bool _isUnlocking;

    /// <param name="showNext">Another skin follows.</param>
    public void InitUI(SkinData skin, bool showNext)
    {
        picChoose.SetActive(skin.isChoose);
        var isOther = _skin?.goodsData.ID != skin.goodsData.ID || _skin.goodsData.Count != skin.goodsData.Count;
        _skin = skin;
        if (!isOther)
            return; // its lock may just be opening
        skinIcon2.SetSpriteDynamic(skin.Icon);
        Ground.SetSpriteDynamic($"ui_goods_{Math.Max(0, (int)skin.chessSkinStage - 1)}");
        picNext.SetActive(showNext);
        picSouCur.SetActive(false);
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].SetActive(i < skin.lv);
        picSou.SetSpriteDynamic(skin.goodsData.Count < 1 || skin.CheckContainSkin ? Locked : Unlocked);
    }

    public void OnClickItem()
    {
        if (_skin is { isChoose: false } skin)
            UIHallPicBookHeroPanel.Instance.OnChessSkinSeriesClick(skin);
    }

    public IEnumerator Unlock()
    {
        _isUnlocking = true;
        picSou.SetSpriteDynamic(Flashing);
        for (var i = 0; i < 2 * souShowNum; i++)
        {
            picSouCur.SetActive(i % 2 == 0);
            yield return Wait.Seconds(showSouTime);
        }
        EndUnlocking();
    }

    /// <summary>Also if the player has gone elsewhere meanwhile.</summary>
    public void EndUnlocking()
    {
        if (!_isUnlocking)
            return;
        _isUnlocking = false;
        picSouCur.SetActive(false);
        picSou.SetSpriteDynamic(Unlocked);
    }
}

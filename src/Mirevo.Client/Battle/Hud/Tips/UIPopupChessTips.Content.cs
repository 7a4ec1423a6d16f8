/*
 * Puts a hero's texts, icons and items into the tip. Fill runs for both ways of opening and leaves
 * the choice of visible blocks to ShowBlocks. Item views come from UIBattleHelper and return to
 * the pool before new ones are added, and also when the tip is hidden.
 */
namespace Mirevo.Client.Battle;

public partial class UIPopupChessTips
{
    const int EquipSlots = 6;

    /// <summary>Created on demand.</summary>
    readonly List<Image> _listPic = [];

    [Authored] Node _equipPoint;

    void Fill(ChessCardData? card)
    {
        // Without a card resource, Data and the old content stay as they were.
        if (card?.Res is not { } res)
            return;
        Data = card;
        (_textTitle.Content, _textTitle.Color) = (res.LocalizedName, UIBattleHelper.GetChessmanQualityColor((uint)res.Quality));
        _textTitleComment.Content = res.ChessmanTag;
        _picSkill.SetSpriteDynamic(res.GetSkillIconName);
        _textSkillName.Content = res.Skill.LocalizadName;
        _textSm.Content = _textAutoFit.Content = _shortSkillDesc ? res.Skill.LocalizadShortDesc : res.Skill.LocalizadDesc;
        _textCd2.Node.SetActive(res.isActiveSkills);
        _textCd.Node.SetActive(!res.isActiveSkills);
        _textCd.Content = _textCd2.Content = res.localizadSkillCDDes;
        _listPic.ShowFor([.. res.Synergies], _picRace, _picRace.Node.Parent!,
            static (sign, synergy) => sign.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergy)));
        // Runs even if items aren't wanted, so that those of the previous hero disappear.
        ClearEquipment();
        if (_isOpenEquip)
            ShowEquipment(card);
    }

    /// <summary>Also shows empty slots.</summary>
    void ShowEquipment(ChessCardData card)
    {
        for (var i = 0; i < EquipSlots; i++)
            UIBattleHelper.CreatEquipElement(SourceOf(card, i))?.Node.ResetTransfrom(_equipPoint);
    }

    /// <summary>
    /// EquipmentList goes first, then EquipIdList with its ids converted. With 2 entries in the
    /// first and ids 7, 8, 9, 0 in the second, slots 0 and 1 use the first list, slot 2 uses id 9,
    /// and slots 3 to 5 are empty.
    /// </summary>
    static EquipSource SourceOf(ChessCardData card, int slot) =>
        slot < card.EquipmentList.Count ? new EquipSource(card.EquipmentList[slot].id) :
        slot < card.EquipIdList.Count && card.EquipIdList[slot] != 0
            ? new EquipSource(EquipmentRes.IdOld2New(card.EquipIdList[slot])) : default;

    void ClearEquipment()
    {
        // Counts down so that a child leaving its parent doesn't shift those still to come.
        for (var i = _equipPoint.ChildCount - 1; i >= 0; i--)
            SceneObjectPoolMgr.Recycle(_equipPoint.Child(i));
    }
}

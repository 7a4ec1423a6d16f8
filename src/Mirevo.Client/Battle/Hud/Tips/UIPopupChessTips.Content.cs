namespace Mirevo.Client.Battle;

public partial class UIPopupChessTips
{
    const int EquipSlots = 6;
    const string SynergySprite = "junei_zhiyezhongzu_";

    /// <summary>Created on demand.</summary>
    readonly List<Image> listPic = [];

    Node equipPoint;

    void Fill(ChessCardData? card)
    {
        if (card?.Res is not { } res)
            return;
        Data = card;
        (textTitle.Content, textTitle.Color) = (res.LocalizedName, UIBattleHelper.GetChessmanQualityColor((uint)res.Quality));
        textTitleComment.Content = res.ChessmanTag;
        picSkill.SetSpriteDynamic(res.GetSkillIconName);
        textSkillName.Content = res.Skill.LocalizadName;
        textSm.Content = textAutoFit.Content = _shortSkillDesc ? res.Skill.LocalizadShortDesc : res.Skill.LocalizadDesc;
        textCd2.Node.SetActive(res.isActiveSkills);
        textCd.Node.SetActive(!res.isActiveSkills);
        textCd.Content = textCd2.Content = res.localizadSkillCDDes;
        ShowSynergies([.. res.Races, .. res.Professions]);
        ClearEquipment();
        if (_isOpenEquip)
            ShowEquipment(card);
    }

    void ShowSynergies(uint[] ids)
    {
        while (listPic.Count < ids.Length)
            listPic.Add(picRace.Node.Copy(picRace.Node.Parent).Get<Image>()!);
        for (var i = 0; i < listPic.Count; i++)
        {
            listPic[i].Node.SetActive(i < ids.Length);
            if (i < ids.Length)
                listPic[i].SetSpriteDynamic(SynergySprite + UIBattleHelper.TotemIdToIconId(ids[i]));
        }
    }

    /// <summary>Also shows empty slots.</summary>
    void ShowEquipment(ChessCardData card)
    {
        for (var i = 0; i < EquipSlots; i++)
            UIBattleHelper.CreatEquipElement(SourceOf(card, i))?.Node.ResetTransfrom(equipPoint);
    }

    static EquipSource SourceOf(ChessCardData card, int slot) =>
        slot < card.EquipmentList.Count ? new EquipSource(card.EquipmentList[slot].id) :
        slot < card.EquipIdList.Count && card.EquipIdList[slot] != 0 ? new EquipSource(EquipmentRes.IdOld2New(card.EquipIdList[slot])) : default;

    void ClearEquipment()
    {
        for (var i = equipPoint.ChildCount - 1; i >= 0; i--)
            SceneObjectPoolMgr.Recycle(equipPoint.Child(i));
    }
}

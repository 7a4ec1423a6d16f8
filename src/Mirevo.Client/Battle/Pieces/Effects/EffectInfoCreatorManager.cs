namespace Mirevo.Client.Battle;

/// <summary>Asks for the effects of skills, buffs and what skills send out. Others load and place them.</summary>
public class EffectInfoCreatorManager
{
    const int FlashId = 354068, OtherFlashId = 354049;
    const string FlashEffect = "Effect/Templates/Common:common_zhuangbei_tiaodao";
    const float FlashTime = 3;

    readonly ICreator?[] _creators = new ICreator?[(int)EET.EET_COUNT];

    public EffectInfoCreatorManager()
    {
        _creators[(int)EET.EET_Normal] = new NormalEffectInfo();
        _creators[(int)EET.EET_SKAnim] = new SKAnimEffectInfo();
        _creators[(int)EET.EET_WithSource] = new WithSourceEffectInfo();
        _creators[(int)EET.EET_ChuanZhang] = new ChuanZhangEffectInfo();
        _creators[(int)EET.EET_JuYa] = new JuYaEffectInfo();
        _creators[(int)EET.EET_TianYaMoKe] = new TianYaMoKeEffectInfo();
        _creators[(int)EET.EET_ShuangChiLong] = new ShuangChiLongSkillEffectInfo();
        _creators[(int)EET.EET_ChaoXiDamage] = new ChaoXiBlowUpEffectInfo();
        _creators[(int)EET.EET_LingHunShouWei] = new LingHunShowWeiEffectInfo();
        _creators[(int)EET.EET_ChenLunShouWei] = new ChenLunShouWeiEffectInfo();
        _creators[(int)EET.EET_JingJi] = new JingjiEffectInfo();
        _creators[(int)EET.EET_EMoWuShi] = new EMoWuShiEffectInfo();
    }

    public interface ICreator
    {
        /// <param name="logicEntity">A fighter, a buff or a skill object.</param>
        /// <param name="index">Which effect of the row: 0 for the first.</param>
        void OnCreate(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index);
    }

    public static EffectInfoCreatorManager instance { get; } = new();

    /// <param name="configIndex">Row of the effect; -1 for none.</param>
    /// <param name="index">Which effect of the row.</param>
    public void CreateByConfigIndex(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index)
    {
        if (configIndex < 0 || BattleEffectInfoConfigManager.instance is not { } rows || configIndex >= rows.Count)
            return;
        var creator = _creators.ElementAtOrDefault((int)rows.GetDataByIndex(configIndex).EffectType) ?? _creators[0]!;
        creator.OnCreate(configIndex, entityManager, logicEntity, targetEntity, index);
    }

    public void CreateEffectInfoById(int id, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index) =>
        CreateByConfigIndex(BattleEffectInfoConfigManager.instance?.FindIndexById(id) ?? -1, entityManager,
            logicEntity, targetEntity, index);

    /// <summary>Shows that a fighter flashes from one cell to another: once before it is moved and once after.</summary>
    public void CheckTiaoDaoProcess(int ID, EntityManager entityManager, Entity logicEntity)
    {
        if (ID is not (FlashId or OtherFlashId) || !entityManager.Has<Position>(logicEntity)
            || !entityManager.TryGet<AreaOwner>(logicEntity, out var owner)
            || BattleWorld.instance?.cppCoreDefine?.GetAreaVisible(owner.index) != true)
            return;
        var place = BattleLogicHelper.GetAreaScenePosition(logicEntity, entityManager);
        BattleAreaTinyEffectSystem.s_instance?.areaEffectQueue.Add(new(FlashEffect, FlashTime, null, place,
            Vector3.One, Quaternion.Identity));
    }
}

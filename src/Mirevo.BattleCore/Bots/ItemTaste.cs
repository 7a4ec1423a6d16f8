namespace Mirevo.BattleCore;

/// <summary>Which items suit which heroes. Heroes with cheap skills live by them, those with dear ones by a thick skin, the others by their weapon.</summary>
public sealed class ItemTaste(MatchContent content)
{
    const int CheapSkill = 60, DearSkill = 90;
    const int Crafted = 2;

    enum Need { Skill, Weapon, Skin }

    /// <summary>Items that two parts make, the best first.</summary>
    public IEnumerable<int> ItemsFor(int hero)
    {
        if (!content.Characters.TryGetValue(hero, out var row)) return [];
        var need = NeedOf(row);
        return content.Equipment.Values.Where(item => item.Quality == Crafted).OrderByDescending(item => Worth(item, need)).ThenBy(item => item.Id).Select(item => item.Id);
    }

    /// <summary>Heroes with one star who need most what the item gives, the dearest first.</summary>
    public IEnumerable<int> HeroesFor(int item)
    {
        if (!content.Equipment.TryGetValue(item, out var row) || row.IsConsumable) return [];
        var need = Enum.GetValues<Need>().MaxBy(need => Worth(row, need));
        return content.Characters.Values.Where(hero => hero.Kind == CharacterKind.Hero && hero.Star == 1 && NeedOf(hero) == need)
            .OrderByDescending(hero => hero.Price).ThenBy(hero => hero.Id).Select(hero => hero.Id);
    }

    static Need NeedOf(CharacterRow hero) => hero.ManaMax <= CheapSkill ? Need.Skill : hero.ManaMax >= DearSkill ? Need.Skin : Need.Weapon;

    int Worth(EquipmentRow item, Need need)
    {
        var mods = new ModSet();
        foreach (var id in item.BuffIds) mods.Add(content.Buffs[id].Mods);
        return need switch
        {
            Need.Skill => mods[Mod.SkillPower] + mods[Mod.ManaAtStart] + mods[Mod.ManaGain],
            Need.Weapon => mods[Mod.Attack] + mods[Mod.AttackSpeed] + mods[Mod.Critical] + mods[Mod.LifeSteal],
            _ => mods[Mod.Hp] / 10 + mods[Mod.Armour] * 3 + mods[Mod.MagicDefence] + mods[Mod.Dodge],
        };
    }
}

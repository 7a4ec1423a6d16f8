using System.Collections.Frozen;

namespace Mirevo.BattleCore;

/// <summary>What items are worth to which heroes.</summary>
public sealed class ItemTaste
{
    const int CheapSkill = 60;
    const int FrontRow = 2;

    // Hit points for each point of attack.
    const int ToughFrom = 10;

    const int Crafted = 2;

    /// <summary>Share of its worth that an item has for heroes who need something else, in percent.</summary>
    const int Elsewhere = 55;

    // What one point or percent adds to the chance of winning a fight, in thousandths of a percent, and to whom it adds most.
    static readonly (Mod Mod, Need Need, int Worth)[] _weights =
    [
        (Mod.Attack, Need.Weapon, 150), (Mod.AttackSpeed, Need.Weapon, 240), (Mod.Critical, Need.Weapon, 145),
        (Mod.Burn, Need.Weapon, 290), (Mod.LifeSteal, Need.Weapon, 150),
        (Mod.Hp, Need.Skin, 15), (Mod.Armour, Need.Skin, 510), (Mod.MagicDefence, Need.Skin, 85),
        (Mod.Dodge, Need.Skin, 220), (Mod.Regeneration, Need.Skin, 1550),
        (Mod.ManaAtStart, Need.Skill, 140), (Mod.ManaGain, Need.Skill, 130), (Mod.SkillPower, Need.Skill, 65),
    ];

    readonly MatchContent _content;
    readonly FrozenDictionary<int, int[]> _worths;

    public ItemTaste(MatchContent content)
    {
        _content = content;
        _worths = content.Equipment.Values.ToFrozenDictionary(item => item.Id,
            item => Array.ConvertAll(Enum.GetValues<Need>(), need => Worth(item, need)));
    }

    /// <summary>Casters live by their skill, who is to hold the front by a thick skin, the others by their weapon.</summary>
    enum Need { Skill, Weapon, Skin }

    /// <summary>How much an item helps a hero, whatever the hero is worth.</summary>
    public int Worth(int item, int hero) => _worths[item][(int)NeedOf(_content.Characters[hero])];

    /// <summary>Items that two parts make, the best first.</summary>
    public IEnumerable<int> ItemsFor(int hero) => !_content.Characters.ContainsKey(hero) ? []
        : _content.Equipment.Values.Where(item => item.Quality == Crafted).OrderByDescending(item => Worth(item.Id, hero))
        .ThenBy(item => item.Id).Select(item => item.Id);

    /// <summary>Heroes with one star who need most what the item gives, the dearest first.</summary>
    public IEnumerable<int> HeroesFor(int item)
    {
        if (!_content.Equipment.TryGetValue(item, out var row) || row.IsConsumable)
            return [];
        var best = _worths[item].Max();
        return _content.Characters.Values.Where(hero => hero.Kind == CharacterKind.Hero && hero.Star == 1 && Worth(item, hero.Id) == best)
            .OrderByDescending(hero => hero.Price).ThenBy(hero => hero.Id).Select(hero => hero.Id);
    }

    static Need NeedOf(CharacterRow hero) =>
        hero.PreferredRow == 0 && hero.ManaMax <= CheapSkill ? Need.Skill
        : hero.PreferredRow >= FrontRow && hero.Hp >= ToughFrom * (hero.AttackMin + hero.AttackMax) / 2 ? Need.Skin
        : Need.Weapon;

    int Worth(EquipmentRow item, Need need)
    {
        var mods = new ModSet();
        foreach (var id in item.BuffIds)
            mods.Add(_content.Buffs[id].Mods);
        return _weights.Sum(weight => mods[weight.Mod] * weight.Worth / 100 * (weight.Need == need ? 100 : Elsewhere) / 100);
    }
}

/*
 * Turns native lists into ids and tuples that RuleFunctions takes, and copies the answers into
 * native records. The tables come from LoadedContent.Of with the caller's ResourceHandle, and no
 * state is kept from one call to the next. Lists of pieces go through Known first, which drops
 * those without a table row. Results are made with NativeTypes and returned as raw pointers that
 * nothing here deletes, so they outlive the call.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The windows' questions. The rules themselves answer them, so no window promises what the server refuses.</summary>
static unsafe partial class MVClientExporterModule
{
    /// <summary>
    /// Has to remain a const, because it is the default argument of both upgrade questions; a
    /// caller may pass another number.
    /// </summary>
    const int CopiesToUpgrade = 3;

    /// <summary>
    /// With null for the maps, KinshipsOf yields null and the triples stay empty, so nothing
    /// particular to one match enters the count.
    /// </summary>
    public static NativeFormationResult* compute_formation_default(int ResourceHandle, NativeList<NativeChessCharacter>* characters) =>
        compute_formation(ResourceHandle, characters, null, null, null);

    /// <param name="attrib">Races and classes that differ in this match, by piece id.</param>
    /// <param name="uselessRace">Heroes that count as three, by race.</param>
    public static NativeFormationResult* compute_formation(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        NativeMap<int, NativeCs_Attributes_msg>* attrib, NativeList<int>* buffNeedCnt, NativeMap<int, NativeList<int>>* uselessRace,
        bool consider_wushi = false)
    {
        var content = LoadedContent.Of(ResourceHandle);
        // Copies of a piece stay in as repeated ids; nothing is merged before Synergies sees them.
        var ids = Known(content, characters).Select(piece => piece.Id).ToArray();
        var triples = new Dictionary<int, int[]>();
        if (uselessRace != null)
            foreach (var (race, heroes) in uselessRace->Pairs)
                triples[race] = heroes.Items.ToArray();

        var result = (NativeFormationResult*)NativeTypes.FormationResult.New();
        foreach (var synergy in RuleFunctions.Synergies(content, ids, KinshipsOf(attrib), triples))
        {
            var isRace = content.Synergies[synergy.SynergyId].IsRace;
            // The ref locals point into the result itself; plain locals would fill copies that are
            // then lost. A synergy with Tier 0 is entered among the members but not among the
            // active ones.
            ref var members = ref isRace ? ref result->all_chesses_by_race : ref result->all_chesses_by_pro;
            ref var active = ref isRace ? ref result->active_race : ref result->active_pro;
            members.Append(synergy.SynergyId) = synergy.Members;
            if (synergy.Tier > 0)
                active.Add(new() { id = synergy.SynergyId, level = synergy.Tier });
        }
        return result;
    }

    /// <summary>What a player loses to these pieces, without the part that grows with the rounds.</summary>
    public static NativeDamageResult* compute_damage(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        int playerCurrentHp, bool force_damage = false, int damage = 0)
    {
        var content = LoadedContent.Of(ResourceHandle);
        var loss = RuleFunctions.DamageOf(content, Known(content, characters).Select(piece => piece.Id), round: 0);
        var result = (NativeDamageResult*)NativeTypes.DamageResult.New();
        result->chess_damage = loss.Pieces;
        result->creep_damage = loss.Creeps;
        // Only the total is capped, so it can be less than the two parts above together. A loss of
        // 12 at 7 health gives 7, and at -3 health it gives 0. With force_damage the given damage
        // replaces the computed total, but the cap still holds.
        result->total_damage = Math.Min(force_damage ? damage : loss.Total, Math.Max(playerCurrentHp, 0));
        return result;
    }

    public static NativeEquipQueryResult* queryEquipConsturctInfo(int ResourceHandle, NativeList<NativeEquip>* equips)
    {
        ListOperations.NotNull(equips, nameof(equips));
        var items = new Item[equips->Count];
        for (var i = 0; i < items.Length; i++)
            items[i] = new((int)(*equips)[i].id, (int)(*equips)[i].equip_handle);

        var result = (NativeEquipQueryResult*)NativeTypes.EquipQueryResult.New();
        foreach (var recipe in RuleFunctions.Recipes(LoadedContent.Of(ResourceHandle), items))
        {
            // Add returns a reference to the new entry, which is filled in place. The handles name
            // which of the given items the recipe would use up.
            ref var craft = ref result->CanConstructs.Add();
            craft.targetId = (uint)recipe.Id;
            foreach (var handle in recipe.Handles)
                craft.using_equip_handles.Add((uint)handle);
        }
        return result;
    }

    public static NativeList<int>* unConstructEquips(int ResourceHandle, NativeList<int>* equips)
    {
        ListOperations.NotNull(equips, nameof(equips));
        var materials = RuleFunctions.Materials(LoadedContent.Of(ResourceHandle), equips->Items.ToArray());
        var result = (NativeList<int>*)NativeTypes.int_vector.New();
        foreach (var id in materials)
            result->Add(id);
        return result;
    }

    public static NativeChessAttributeWithEquip* computeChessAttributeWithEquip(
        int ResourceHandle, int chess_id, NativeList<int>* equips_id)
    {
        ListOperations.NotNull(equips_id, nameof(equips_id));
        var content = LoadedContent.Of(ResourceHandle);
        // Known skips an unknown piece, but here it is the whole question, so it is an error. The
        // check comes before the result is made, so a refusal leaves no native record behind.
        if (!content.Characters.ContainsKey(chess_id))
            throw new ArgumentException($"There is no piece {chess_id}.", nameof(chess_id));

        var (values, mana) = RuleFunctions.Attributes(content, chess_id, equips_id->Items);
        // Scales the rules' numbers for the client: an AttackCooldown of 1500 becomes 1.5 and a
        // MagicDefence of 2500 becomes 25. SkillPower is added to a base of 1, so 2500 gives a
        // factor of 1.25 and 0 leaves 1.
        var result = (NativeChessAttributeWithEquip*)NativeTypes.ChessAttributeWithEquip.New();
        *result = new()
        {
            chess_id = chess_id,
            atk_cd = values.AttackCooldown / 1000f,
            atk_min = values.AttackMin,
            atk_max = values.AttackMax,
            atk_range = values.AttackRange,
            hp = values.HpMax,
            hp_recover = values.HpRecover,
            magic = mana,
            physic_defence = values.Armour,
            magic_defence = values.MagicDefence / 100f,
            damage_precent = 1 + values.SkillPower / 10000f,
        };
        return result;
    }

    /// <summary>Groups of equal pieces; those that lack copies are marked as not possible yet.</summary>
    public static NativeList<NativeCharacterGroup>* CheckUpgrade(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        int modifier, NativeMap<int, NativeCs_Attributes_msg>* attrib, int base_upgrade_num = CopiesToUpgrade)
    {
        var content = LoadedContent.Of(ResourceHandle);
        var pieces = Known(content, characters);
        var result = (NativeList<NativeCharacterGroup>*)NativeTypes.character_group_vec.New();
        foreach (var group in RuleFunctions.Upgrades(content, pieces, base_upgrade_num))
        {
            ref var found = ref result->Add();
            found.upgradable_id = group.Id;
            found.upgrade_num = group.Copies;
            found.canUpgrade = group.CanUpgrade ? 1 : 0;
            // Known kept only id and handle, so the full records are taken from the caller's list.
            // The first matches in list order win: with Copies at 3 and five equal pieces, the
            // last two are left out.
            foreach (ref var piece in characters->Items)
                if (piece.id == group.Id && found.target.Count < group.Copies)
                    found.target.Add(piece);
        }
        return result;
    }

    public static NativeList<NativeCharacterGroup>* CheckUpgrade_all(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        int modifier, NativeMap<int, NativeCs_Attributes_msg>* attrib, int base_upgrade_num = CopiesToUpgrade) =>
        CheckUpgrade(ResourceHandle, characters, modifier, attrib, base_upgrade_num);

    /// <summary>Pieces that the tables know. Empty places among them are normal.</summary>
    static List<(int Id, int Handle)> Known(MatchContent content, NativeList<NativeChessCharacter>* characters)
    {
        ListOperations.NotNull(characters, nameof(characters));
        var known = new List<(int, int)>();
        // Keeps the order and the duplicates of the list. What passes has a row in Characters, so
        // the rules are not asked about an id that is missing there.
        foreach (ref var piece in characters->Items)
            if (content.Characters.ContainsKey((int)piece.id))
                known.Add(((int)piece.id, (int)piece.handle));
        return known;
    }

    static Dictionary<int, Kinship>? KinshipsOf(NativeMap<int, NativeCs_Attributes_msg>* attrib)
    {
        // A missing map and an empty one both become null, so the rules see a single form of
        // "nothing differs".
        if (attrib == null || attrib->Count == 0)
            return null;
        var kinships = new Dictionary<int, Kinship>();
        foreach (var (id, kin) in attrib->Pairs)
            kinships[id] = new(kin.race_1, kin.race_2, kin.pro_1);
        return kinships;
    }
}

/*
 * Checks that UIBattleHelper turns a synergy id into its icon id and back, such as 341005 and 205.
 */
namespace Mirevo.Client.Tests;

public class SynergyIconTests
{
    [Theory]
    [InlineData(341005, 205)]
    [InlineData(342008, 108)]
    public void IconsOfRacesAndClassesLeadBackToTheirSynergy(uint synergy, uint icon)
    {
        Assert.Equal(icon, UIBattleHelper.TotemIdToIconId(synergy));
        Assert.Equal(synergy, UIBattleHelper.TotemIdToClientId(icon));
    }
}

using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Carries the data of fights that always go the same way. Done at once.</summary>
public class GuideNode_SimulationBattle : GuideNode
{
    public List<AISimulationData> AISimulationDatas = [];

    public override IEnumerator Enter(bool isForceOver) => Leave();

    [Authored]
    public class AISimulationData
    {
        public uint PlayerId;
        public List<SimulationBattleData> SimulationDatas = [];
    }
}

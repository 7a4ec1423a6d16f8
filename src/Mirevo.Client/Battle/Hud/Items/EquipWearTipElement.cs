namespace Mirevo.Client.Battle;

/// <summary>A frame for what a mode says about a worn item.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.EquipWear), ResourceConfig("UI/Templates/Battle/Tips/Element/EquipWearTipElement")]
public class EquipWearTipElement : UIBubbleTipElement
{
    public RectNode ComposPoint, WavePoint;
}

namespace Mirevo.Client.Config;

/// <summary>What a buff does to the look of its carrier.</summary>
public enum EBuffType
{
    EBT_Normal,
    EBT_Chaoxi,
    EBT_ShaWang,
    EBT_ScaleMesh,
    EBT_Stone,
    EBT_Polymorph,
    EBT_Dizzy,
    EBT_WithSource,
}

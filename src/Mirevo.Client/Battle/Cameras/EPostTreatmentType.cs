namespace Mirevo.Client.Battle;

/// <summary>Effects on the picture of a camera.</summary>
public enum EPostTreatmentType
{
    None = 0,
    BlackAndWhite = 1,
    Blur_H = 2,
    Blur_L = 3,
    Bloom_H = 4,
    Bloom_L = 5,
    FXAA = 6,
    Vignette = 7,
}

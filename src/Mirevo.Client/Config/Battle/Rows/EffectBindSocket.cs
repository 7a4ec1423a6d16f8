namespace Mirevo.Client.Config;

/// <summary>Where on a figure an effect sits.</summary>
public enum EffectBindSocket
{
    None,
    e_spine,
    m_buff,
    e_head,
    e_hand_l,
    e_hand_r,
    p_hand_l,
    p_hand_r,
    e_w_01,
    e_w_02,
    bone_07,
}

namespace Kitchen.Blocks.Scatter;

/// <summary>In which plane a <see cref="RandomObjectOnMeshGenerator"/> looks for places, and about which axis it goes round.</summary>
public enum GenerationDirection
{
    XYPlaneAroundXAxis,
    XYPlaneAroundYAxis,
    XZPlaneAroundZAxis,
}

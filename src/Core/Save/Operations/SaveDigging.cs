namespace Kroxy.Save;

/// <summary>What a save knows of dig sites and the vehicles that go there.</summary>
public static class SaveDigging
{
    extension(SaveFile save)
    {
        public bool isLocationAvailable(string id) => save._Locations.Contains(id);
        public void LockLocation(string id) => save._Locations.Remove(id);
        public int GetLocationVisitCounter(LocationSO location) => save._LocationVisitCounter.Get(location._ID);
        public SaveFile.cLocationData? getLocationData(string id) => save._LocationsData.GetValueOrDefault(id);

        public void UnlockLocation(string id)
        {
            if (!save._Locations.AddOnce(id)) return;
            int index = save._Locations.Count - 1;
            SaveReports.SendWithPurse(
                save, $"Location Unlocked {id}", new() { ["Location ID"] = id, ["Location Index"] = index });
        }

        public bool isVehicleAvailable(string id) => save._Vehicles.Contains(id);
        public void lockVehicle(string id) => save._Vehicles.Remove(id);
        public void SelectVehicle(string id) => save._SelectedVehicleID = id;

        public void unlockVehicle(string id)
        {
            if (save._Vehicles.AddOnce(id)) SaveReports.SendWithPurse(save, "Vehicle Unlocked", new() { ["Vehicle ID"] = id });
        }

        /// <summary>
        /// Uses one charge. False if it was the last: the selected vehicle is then gone, and the default one selected.
        /// </summary>
        public bool UseCarAbility(string vehicleId, string defaultVehicleId)
        {
            save._VehiclesAbilityCounter.Add(vehicleId, -1);
            if (save._VehiclesAbilityCounter.Get(vehicleId) > 0) return true;
            if (save._SelectedVehicleID is { } spent) save.lockVehicle(spent);
            save.SelectVehicle(defaultVehicleId);
            return false;
        }
    }
}

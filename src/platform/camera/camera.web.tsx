import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { Camera } from './Camera.types';

// Only builds that use one exchange host for everything, as tests do, have a stand-in
const hasStandIn = Boolean(process.env.EXPO_PUBLIC_EXCHANGE_HOST);

const readPermission = async () => (hasStandIn ? 'granted' : 'denied');

/** Browsers have no camera to point at another screen: this one takes the text of the code, followed by Enter. */
export const camera: Camera = {
  canScan: hasStandIn,
  readPermission,
  askPermission: readPermission,
  View: function CameraView({ onScan }) {
    const [text, setText] = useState('');
    return (
      <View style={styles.picture}>
        <TextInput
          testID="camera-stand-in"
          placeholder="Text of the QR code"
          placeholderTextColor="#8a8f98"
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => onScan?.({ data: text })}
          submitBehavior="submit"
          style={styles.code}
        />
      </View>
    );
  },
};

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: '#22262b' },
  code: { marginTop: 200, marginHorizontal: 48, padding: 12, borderWidth: 1, borderColor: '#8a8f98', color: '#ffffff' },
});
